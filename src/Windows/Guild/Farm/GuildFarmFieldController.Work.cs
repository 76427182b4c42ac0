/*
 * Carries out the three jobs that a player can start on the chosen plot: planting a seed,
 * shortening its growth with items, and taking the harvest. A click handler checks the state in
 * param and hands its coroutine to StartTask, which ignores the click while another coroutine is
 * running. The coroutines open further windows that share param and leave the player's choice
 * there, and then send the request to the server. After the request they call UpdateInfo, so that
 * the page shows the plots as the server has them.
 */
using System.Collections;
using SystemExtension.GameNumber;
using static DialogBase;
using static GuildRoomFarmEffectData;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

// What is done with a field: planting, waiting less, harvesting.
public partial class GuildFarmFieldController
{
    void OnClickPlant()
    {
        // The plot itself is tested too, because selectSituationState also gives kEmpty when no
        // plot is chosen.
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
        // A seed with amount 0 leads to the purchase window first. If selectSeed is null after
        // that, the first seed row is chosen again and nothing is planted.
        if (param.selectSeed!.amount < 1)
        {
            yield return CreateSeedBuyWindow();
            if (param.selectSeed is null)
            {
                OnClickSeedBar(page.seedBarInstanceList.FirstOrDefault());
                yield break;
            }
        }
        // Locals hold the seed and the plot, so that the request names what the player was asked
        // about, even if param changes while the dialog is open.
        var (seed, situation, isMeant) = (param.selectSeed, param.selectSituation!, false);
        if (seed.element is not { } record)
            yield break;
        yield return PlantConfirmDialog(isYes => isMeant = isYes, record);
        if (!isMeant)
            yield break;
        // Starts as a failure, so that a request without an answer plays no sound and is reported
        // as failed.
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.GuildRoomFarmPlantSeed(answer => result = answer, GuildFarmFacilityData.facilityId, (int)param.farmKind,
            situation.id, seed.ItemNo, seed.uniqueId));
        if (result == GAMEAPIRESULT_OK)
            SoundManager.AddWorkSound(PlantSound);
        yield return PlantedDialog(record, result);
        yield return UpdateInfo();
    }

    protected virtual YesNoDialog PlantConfirmDialog(Action<bool> onResult, GuildRoomSeedItemElement seed) => Ask(onResult, GuildRoomUI149, seed);

    protected virtual OkDialog PlantedDialog(GuildRoomSeedItemElement seed, ServerApiResult result) => TellPlanted(result, GuildRoomUI151, GuildRoomUI167, seed);

    protected virtual IWait CreateSeedBuyWindow() => Until.Gone(GuildFarmFieldSeedBuyController.Create(param, frameWindowNavigation));

    /// <summary>Asks before something is planted. Whoever has none of it reads what it costs.</summary>
    protected YesNoDialog Ask(Action<bool> onResult, TableData question, GuildRoomSeedItemElement seed) => YesNoDialog.Create(onResult, frameTitle,
        GetStringTable(question, seed.name)
            + (param.selectSeed!.amount > 0 ? "" : $"\n\n{GetStringTable(GuildRoomUI161)}: {((long)seed.cost).MoneyText().MoneyPrefixed()}"), BackgroundType.Tint);

    protected OkDialog TellPlanted(ServerApiResult result, TableData done, TableData failed, GuildRoomSeedItemElement seed) => Tell(result switch
    {
        GAMEAPIRESULT_OK => GetStringTable(done, seed.name),
        GAMEAPIRESULT_TOO_LOW_MONEY => GetStringTable(ChallengeDungeonRewardUI16),
        _ => GetStringTable(failed),
    });

    /// <summary>Uses things that make the plot ripe earlier.</summary>
    protected virtual IEnumerator ShortenTask()
    {
        var (item, situation) = (param.shortenItem!, param.selectSituation!);
        param.shortningItemUseInputAmount = 0;
        yield return CreateShortenWindow();
        // Tests and assigns in one step: 0 ends the coroutine, while 3 continues with wanted = 3.
        if (param.shortningItemUseInputAmount is not (> 0 and var wanted))
            yield break;
        var piles = param.PilesOf(item.itemNo).ToArray();
        // Adds up the unlocked stacks in the bag and in storage. Stacks of 2 and 3 are enough for
        // 5 items; for 6, TimeSavers has to supply the stacks, or a message ends the coroutine if
        // the shop is closed.
        if (piles.Sum(pile => pile.itemCount) < wanted)
        {
            if (!TimeSavers.IsShopOpen)
            {
                yield return Tell(GetStringTable(MyRoomUI23, item.jpName));
                yield break;
            }
            yield return TimeSavers.Get(bought => piles = bought, item, wanted);
            if (piles.Length == 0)
                yield break;
        }
        // Starts as a success, unlike in PlantTask, so the message appears only if an answer
        // reports something else.
        var result = GAMEAPIRESULT_OK;
        yield return CommonUtilBase.WhileConnecting(PieceByPiece.Use(answer => result = answer, piles, wanted,
            (piece, dest) => CommonApi.GuildRoomFarmTimeItem(dest, GuildFarmFacilityData.facilityId, (int)param.farmKind, situation.id, piece)));
        if (result != GAMEAPIRESULT_OK)
            yield return Tell(GetStringTable(SystemExtUI2));
        yield return UpdateInfo();
    }

    protected virtual IWait CreateShortenWindow() => Until.Gone(GuildFarmFieldTimeShortenController.Create(param, frameWindowNavigation));

    IEnumerator HarvestTask()
    {
        SoundManager.AddWorkSound(HarvestSound);
        yield return CreateHarvestWindow();
        yield return UpdateInfo();
    }

    /// <summary>Lets the player take what there is. The plot is free again once he has seen all of it.</summary>
    protected virtual IEnumerator CreateHarvestWindow()
    {
        // What was told when the plot was chosen may still be on its way, or somebody else has taken some of it.
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(param.AcceptHarvestItems(answer => result = answer));
        // AcceptHarvestItems empties the list before it sends its request, so an empty list means
        // that no items have arrived.
        if (param.selectSituation!.harvest_items.Count > 0)
            yield return ShowHarvest();
        else
            yield return Tell(GetStringTable(NothingTaken));
        // Depends on the server's result and not on the number of items: after a failure the plot
        // is left as it is.
        if (result == GAMEAPIRESULT_OK)
            yield return DumpTask();
    }

    protected virtual TableData NothingTaken => GuildRoomUI211;
}
