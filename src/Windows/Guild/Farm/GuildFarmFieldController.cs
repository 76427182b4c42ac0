using System.Collections;
using GuildRoomField;
using static DialogBase;
using static GuildRoomFarmEffectData;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The fields of the farm: what grows there is planted, made ripe earlier and harvested.</summary>
public partial class GuildFarmFieldController : GuildFarmFacilityController
{
    /// <summary>The plot at which the player has seen something grow.</summary>
    int? harvestObserveSituationId;

    protected override TableData Title => GuildRoomUI212;
    protected override UiWindowNameEnum Help => UiWindowNameEnum.GuildRoomField;
    protected override string HarvestSound => "Sound/302_HARVEST";
    protected virtual string PlantSound => "Sound/301_PLANT";

    public static GuildFarmFieldController Create(GuildFarmFacilityData param, FrameWindowNavigation? navigation) => Create<GuildFarmFieldController>(param, navigation);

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

    // What ripens while one looks at it shows itself.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (param?.selectSituation is { state: State.kHarvest } situation && situation.id == harvestObserveSituationId)
            OnClickFrameBar(page.frameBarInstanceList.Find(bar => bar.data?.id == situation.id));
    }

    /// <summary>Shows all plots and seeds anew. What was chosen stays chosen.</summary>
    protected sealed override void UpdateContentView()
    {
        var (plot, seed) = (param.selectSituation?.id, param.selectSeed?.ItemNo);
        page.Clear();
        foreach (var situation in param.frameSituations)
        {
            var name = situation.is_empty ? GetStringTable(GuildRoomUI142) : SeedOf(situation)?.name ?? "";
            page.AddFrameBar(situation, name).onClick.Add(OnClickFrameBar);
        }
        foreach (var offer in param.seedInfos)
            page.AddSeedBar(offer).onClick.Add(OnClickSeedBar);
        page.noneItemLabel.Object.Active = page.frameBarInstanceList.Count == 0;
        page.noneSelectLabel.Object.Active = page.seedBarInstanceList.Count == 0;
        OnClickSeedBar(page.seedBarInstanceList.Find(bar => bar.data!.ItemNo == seed) ?? page.seedBarInstanceList.FirstOrDefault());
        OnClickFrameBar(page.frameBarInstanceList.Find(bar => bar.data!.id == plot) ?? page.frameBarInstanceList.FirstOrDefault());
    }

    void OnClickFrameBar(GuildFarmFieldContentView.GridBar? chosen)
    {
        harvestObserveSituationId = null;
        foreach (var bar in page.frameBarInstanceList)
            SelectBar.Select(bar, bar == chosen);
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
        page.seedSelectButton.Interactable = param.selectSeed is not null;
        (page.beforePlant.Active, page.afterPlant.Active) = (param.selectSituation is not null, false);
    }

    protected virtual void Detail_Seed()
    {
        var situation = param.selectSituation!;
        var (seed, rest) = (SeedOf(situation), situation.rest_time);
        var total = seed?.GetHarvestTime() ?? TimeSpan.Zero;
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
        StartTask(AcceptHarvestItemTask());
    }

    protected void ShowPlanted(bool isRipe)
    {
        (page.remainTimeRoot.Active, page.harvestButton.Object.Active) = (!isRipe, isRipe);
        page.shortenButton.Object.Active = !isRipe && param.shortenItem is not null;
        page.ShowPlant(SeedOf(param.selectSituation!));
        (page.beforePlant.Active, page.afterPlant.Active) = (false, true);
    }

    /// <summary>Finds out what a ripe plot brings, and tells it.</summary>
    protected virtual IEnumerator AcceptHarvestItemTask()
    {
        var situation = param.selectSituation;
        yield return CommonUtilBase.WhileConnecting(param.AcceptHarvestItems());
        if (situation is not null && param.selectSituation?.id == situation.id)
            page.harvestProgressLabel.Value = Lines(GuildRoomUI137, situation.harvest_items);
    }

    protected static GuildRoomSeedItemElement? SeedOf(FrameSituation situation) => GlobalResources.instance.guildRoomSeedItemData.Find(situation.seed_id);
}
