/*
 * Shows the plots and seeds of a farm as rows, keeps one of each chosen, and lets the player
 * plant, shorten the growth or harvest. UpdateInfo loads the data into param and calls
 * UpdateContentView, which builds the rows again and repeats the choice through OnClickSeedBar and
 * OnClickFrameBar. OnClickFrameBar stores the plot in param and picks one of the Detail methods by
 * its state. The buttons start coroutines that read this choice, ask the player, send a request
 * and load everything again. OnUpdate does the same without a click when a plot changes or ripens.
 * Derived windows can replace the texts, dialogs and single steps through the virtual members.
 */
using System.Collections;
using SystemExtension.GameNumber;
using GuildRoomField;
using static DialogBase;
using static GuildRoomFarmEffectData;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

namespace GELM;

/// <summary>The window for the farm's fields (plots for plants), where members plant, speed up growth and harvest.</summary>
public class GuildFarmFieldController : GuildFarmFacilityController
{
    /// <summary>ID of the chosen plot while its plant is still growing. The page is updated as soon as the plant is ripe.</summary>
    int? harvestObserveSituationId;

    protected override TableData Title => GuildRoomUI212;
    protected override UiWindowNameEnum Help => UiWindowNameEnum.GuildRoomField;
    protected override string HarvestSound => "Sound/302_HARVEST";
    protected virtual string PlantSound => "Sound/301_PLANT";

    public static GuildFarmFieldController Create(GuildFarmFacilityData param, FrameWindowNavigation? navigation) => Create<GuildFarmFieldController>(param, navigation);

    /// <summary>
    /// Runs from OnStartContent once page is set, so the handlers are added to the buttons of that
    /// page.
    /// </summary>
    protected sealed override void StartPage()
    {
        SetText();
        page.harvestButton.OnClick.Add(OnClickHarvest);
        page.shortenButton.OnClick.Add(OnClickShorten);
        page.seedSelectButton.OnClick.Add(OnClickPlant);
    }

    protected virtual void SetText()
    {
        page.remainTimeTitleLabel.Value = GetStringTable(GuildRoomUI139);
        page.cautionLabel.Value = GetStringTable(GuildRoomUI147);
        page.harvestButtonLabel.Value = GetStringTable(GuildRoomUI136);
        page.seedSelectButtonLabel.Value = GetStringTable(GuildRoomUI216);
        page.shortenButtonLabel.Value = GetStringTable(GuildRoomUI140);
    }

    // Updates the page when other members change a plot, and when the chosen plot becomes ripe.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Waits while a coroutine is running, because rebuilding destroys the rows that it may be
        // about to use. A row filled with seed_id 7 whose plot now has 9 counts as outdated.
        if (page.Exists() && !taskBlockGroup.isBlocking && page.frameBarInstanceList.Exists(bar => bar.isOutdated))
            UpdateContentView();
        // param can still be null here, since Create assigns it only after the window exists. The
        // ID matches once for each ripening: OnClickFrameBar resets it, and only Detail_Seed sets
        // it again, so the harvest is not requested in every frame.
        if (param?.selectSituation is { state: State.kHarvest } situation && situation.id == harvestObserveSituationId)
            OnClickFrameBar(page.frameBarInstanceList.Find(bar => bar.data?.id == situation.id));
    }

    /// <summary>Refreshes all plots and seeds, and keeps the chosen ones.</summary>
    protected sealed override void UpdateContentView()
    {
        // Remembers IDs instead of objects, because Clear destroys the rows and Update fills
        // seedInfos with new objects.
        var plot = param.selectSituation?.id;
        var seed = param.selectSeed?.ItemNo;
        page.Clear();
        foreach (var situation in param.frameSituations)
        {
            // Free plots get a fixed text. A plot whose seed is missing from the table gets an
            // empty name.
            var name = situation.is_empty ? GetStringTable(GuildRoomUI142) : SeedOf(situation)?.name ?? "";
            var bar = page.AddFrameBar(situation, name);
            bar.onClick.Add(OnClickFrameBar);
            bar.GetOrAddComponent<PressedByFocus>();
        }
        foreach (var offer in param.seedInfos)
        {
            // The next button is the same for all seeds and is set here. For a plot it depends on
            // the state, so OnClickFrameBar sets it.
            var bar = page.AddSeedBar(offer);
            bar.onClick.Add(OnClickSeedBar);
            bar.GetOrAddComponent<PressedByFocus>().next = page.seedSelectButton;
        }
        page.noneItemLabel.Object.Active = page.frameBarInstanceList.Count == 0;
        page.noneSelectLabel.Object.Active = page.seedBarInstanceList.Count == 0;
        // The seed comes before the plot, because OnClickFrameBar can reach Detail_Empty, which
        // reads selectSeed. If the former seed is no longer offered, or none was chosen, the first
        // row is taken; without rows the choice becomes null.
        OnClickSeedBar(page.seedBarInstanceList.Find(bar => bar.data!.ItemNo == seed) ?? page.seedBarInstanceList.FirstOrDefault());
        OnClickFrameBar(page.frameBarInstanceList.Find(bar => bar.data!.id == plot) ?? page.frameBarInstanceList.FirstOrDefault());
    }

    void OnClickFrameBar(GuildFarmFieldContentView.GridBar? chosen)
    {
        // Stops watching the former plot. Detail_Seed turns this on again if the new one is still
        // growing.
        harvestObserveSituationId = null;
        foreach (var bar in page.frameBarInstanceList)
            SelectBar.Select(bar, bar == chosen);
        // Must be set before the switch, which reads the state through it. A null plot counts as
        // kEmpty and ends in Detail_Empty.
        param.selectSituation = chosen?.data;
        switch (param.selectSituationState)
        {
            case State.kInSeed:
                Detail_Seed();
                break;
            case State.kHarvest:
                Detail_Harvest();
                break;
            default:
                Detail_Empty();
                break;
        }
        // Comes after the switch, because the Detail methods decide what is visible: a free plot
        // leads to the first seed, a ripe one to the harvest button, and a growing one to the
        // shorten button.
        chosen?.GetOrAddComponent<PressedByFocus>().next = page.beforePlant.Active ? page.seedBarInstanceList.FirstOrDefault()?.button
            : page.harvestButton.Object.Active ? page.harvestButton : page.shortenButton;
    }

    void OnClickSeedBar(GuildFarmFieldContentView.SeedBar? chosen)
    {
        foreach (var bar in page.seedBarInstanceList)
            SelectBar.Select(bar, bar == chosen);
        param.selectSeed = chosen?.data;
        page.seedSelectButton.Interactable = chosen is not null;
    }

    protected virtual void Detail_Empty()
    {
        // A free plot needs a seed before the button can be pressed. Without a chosen plot, both
        // halves of the page stay hidden.
        page.seedSelectButton.Interactable = param.selectSeed is not null;
        page.beforePlant.Active = param.selectSituation is not null;
        page.afterPlant.Active = false;
    }

    protected virtual void Detail_Seed()
    {
        var situation = param.selectSituation!;
        var seed = SeedOf(situation);
        var rest = situation.rest_time;
        var total = seed?.GetHarvestTime() ?? TimeSpan.Zero;
        // Share of the growth that is over, in whole percent: with 8 hours in total and 2 left, (8
        // - 2) / 8 * 100 gives 75. If more time is left than the total, the result is raised to 0,
        // and a total of zero is never divided by.
        var progress = total > TimeSpan.Zero ? Math.Max(0, (int)((total - rest) / total * 100)) : 0;
        page.harvestProgressLabel.Value = GlobalResources.instance.npcTextData.GetRandomText(seed?.grow_text_id ?? 0, progress);
        page.remainTimeValueLabel.Value = CommonApi.GetRestTimeText(rest, is_date_indication: false);
        ShowPlanted(isRipe: false);
        harvestObserveSituationId = situation.id;
    }

    protected virtual void Detail_Harvest()
    {
        page.harvestProgressLabel.Value = "";
        ShowPlanted(isRipe: true);
        // Passes an IEnumerator and not a function, so this is not the StartTask that refuses to
        // run while another coroutine is active. That matters because UpdateInfo gets here through
        // UpdateContentView while it still blocks other tasks.
        StartTask(AcceptHarvestItemTask());
    }

    /// <summary>
    /// Expects a chosen plot. The shorten button also stays hidden if this kind of plot has no item
    /// for it.
    /// </summary>
    protected void ShowPlanted(bool isRipe)
    {
        page.remainTimeRoot.Active = !isRipe;
        page.harvestButton.Object.Active = isRipe;
        page.shortenButton.Object.Active = !isRipe && param.shortenItem is not null;
        page.ShowPlant(SeedOf(param.selectSituation!));
        page.beforePlant.Active = false;
        page.afterPlant.Active = true;
    }

    /// <summary>Asks for the harvest of a ripe plot and shows it.</summary>
    protected virtual IEnumerator AcceptHarvestItemTask()
    {
        var situation = param.selectSituation;
        yield return CommonUtilBase.WhileConnecting(param.AcceptHarvestItems());
        // The player may have chosen another plot while the request was running. Its text must not
        // be replaced by this harvest, so the IDs are compared first.
        if (situation is not null && param.selectSituation?.id == situation.id)
            page.harvestProgressLabel.Value = Lines(GuildRoomUI137, situation.harvest_items);
    }

    /// <summary>
    /// Gives null if the table has no entry for the plot's seed_id, so callers need a fallback.
    /// </summary>
    protected static GuildRoomSeedItemElement? SeedOf(FrameSituation situation) => GlobalResources.instance.guildRoomSeedItemData.Find(situation.seed_id);

    // Actions for a plot with plants: planting, speeding up growth and harvesting.

    void OnClickPlant()
    {
        if (param is { selectSituation: not null, selectSituationState: State.kEmpty, selectSeed: not null })
            StartTask(PlantTask);
    }

    void OnClickShorten()
    {
        if (param is { shortenItem: not null, selectSituationState: State.kInSeed })
            StartTask(ShortenTask);
    }

    void OnClickHarvest()
    {
        if (param.selectSituationState == State.kHarvest)
            StartTask(HarvestTask);
    }

    IEnumerator PlantTask()
    {
        if (param.selectSeed!.amount < 1)
        {
            // The purchase window works on the same param, so selectSeed is read again afterwards
            // and may be null.
            yield return CreateSeedBuyWindow();
            if (param.selectSeed is null)
            {
                OnClickSeedBar(page.seedBarInstanceList.FirstOrDefault());
                yield break;
            }
        }
        var seed = param.selectSeed;
        var situation = param.selectSituation!;
        var isMeant = false;
        if (seed.element is not { } record)
            yield break;
        yield return PlantConfirmDialog(isYes => isMeant = isYes, record);
        if (!isMeant)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        // uniqueId names a stack in the bag only. It is 0 if the seeds are all in storage,
        // although amount counts those as well.
        yield return CommonUtilBase.WhileConnecting(CommonApi.GuildRoomFarmPlantSeed(answer => result = answer, GuildFarmFacilityData.facilityId, (int)param.farmKind,
            situation.id, seed.ItemNo, seed.uniqueId));
        if (result == GAMEAPIRESULT_OK)
            SoundManager.AddWorkSound(PlantSound);
        yield return PlantedDialog(record, result);
        // Has to finish before the search for a free plot, because it replaces the rows and marks
        // the new plant's plot as taken.
        yield return UpdateInfo();
        // Players usually plant all free plots, one after the other.
        if (result == GAMEAPIRESULT_OK)
            CanvasManager.instance.LeadTo(page.frameBarInstanceList.Find(bar => bar.data!.is_empty)?.button);
    }

    protected virtual YesNoDialog PlantConfirmDialog(Action<bool> onResult, GuildRoomSeedItemElement seed) => Ask(onResult, GuildRoomUI149, seed);

    protected virtual OkDialog PlantedDialog(GuildRoomSeedItemElement seed, ServerApiResult result) => TellPlanted(result, GuildRoomUI151, GuildRoomUI167, seed);

    protected virtual IWait CreateSeedBuyWindow() => Until.Gone(GuildFarmFieldSeedBuyController.Create(param, frameWindowNavigation));

    /// <summary>Asks whether to plant a seed. Players who have none also see its price.</summary>
    protected YesNoDialog Ask(Action<bool> onResult, TableData question, GuildRoomSeedItemElement seed) => YesNoDialog.Create(onResult, frameTitle,
        GetStringTable(question, seed.name)
            + (param.selectSeed!.amount > 0 ? "" : $"\n\n{GetStringTable(GuildRoomUI161)}: {((long)seed.cost).MoneyText().MoneyPrefixed()}"), BackgroundType.Tint);

    /// <summary>
    /// Lack of money has its own message; every other failure shares the text in failed.
    /// </summary>
    protected OkDialog TellPlanted(ServerApiResult result, TableData done, TableData failed, GuildRoomSeedItemElement seed) => Tell(result switch
    {
        GAMEAPIRESULT_OK => GetStringTable(done, seed.name),
        GAMEAPIRESULT_TOO_LOW_MONEY => GetStringTable(ChallengeDungeonRewardUI16),
        _ => GetStringTable(failed),
    });

    /// <summary>Uses items that shorten the time until the harvest.</summary>
    protected virtual IEnumerator ShortenTask()
    {
        var item = param.shortenItem!;
        var situation = param.selectSituation!;
        // Reset first, so that a number from an earlier use is not taken for the player's new
        // choice.
        param.shortningItemUseInputAmount = 0;
        yield return CreateShortenWindow();
        if (param.shortningItemUseInputAmount < 1)
            yield break;
        // Calculates the number of items again: time has passed while the player was choosing, so fewer may be enough.
        var wanted = Math.Min(param.shortningItemUseInputAmount, GuildFarmFieldTimeShortenController.CountFor(situation.rest_time, item.generalValue1));
        // If the player chose 5 but the remaining time now needs only 3, wanted is 3, and the
        // stacks only have to cover 3.
        var piles = param.PilesOf(item.itemNo).ToArray();
        if (piles.Sum(pile => pile.itemCount) < wanted)
        {
            if (!MorvikSetting.Instance.HasShop)
            {
                yield return Tell(GetStringTable(MyRoomUI23, item.jpName));
                yield break;
            }
            // The stacks handed back replace the former ones, and PieceByPiece then draws on them.
            // An empty result ends the coroutine without a request.
            yield return TimeSavers.Get(bought => piles = bought, item, wanted);
            if (piles.Length == 0)
                yield break;
        }
        var result = GAMEAPIRESULT_OK;
        yield return CommonUtilBase.WhileConnecting(PieceByPiece.Use(answer => result = answer, piles, wanted,
            (piece, dest) => CommonApi.GuildRoomFarmTimeItem(dest, GuildFarmFacilityData.facilityId, (int)param.farmKind, situation.id, piece)));
        if (result != GAMEAPIRESULT_OK)
            yield return Tell(GetStringTable(SystemExtUI2));
        // Also runs after a failure, so that the remaining time and the stacks are read from the
        // server again.
        yield return UpdateInfo();
    }

    protected virtual IWait CreateShortenWindow() => Until.Gone(GuildFarmFieldTimeShortenController.Create(param, frameWindowNavigation));

    IEnumerator HarvestTask()
    {
        // Plays at the click, before the server has answered, and so also when nothing is left to
        // take.
        SoundManager.AddWorkSound(HarvestSound);
        yield return CreateHarvestWindow();
        yield return UpdateInfo();
    }

    /// <summary>Lets the player take the harvest. The plot is cleared once the player has seen everything.</summary>
    protected virtual IEnumerator CreateHarvestWindow()
    {
        // Requests the harvest again, because another member may have taken some of it since it was last shown.
        var result = GAMEAPIRESULT_FAIL;
        // The result starts as a failure and becomes OK only through the server's answer, which
        // the clearing below requires.
        yield return CommonUtilBase.WhileConnecting(param.AcceptHarvestItems(answer => result = answer));
        if (param.selectSituation!.harvest_items.Count > 0)
            yield return ShowHarvest();
        else
            yield return Tell(GetStringTable(NothingTaken));
        if (result == GAMEAPIRESULT_OK)
            yield return DumpTask();
    }

    protected virtual TableData NothingTaken => GuildRoomUI211;
}
