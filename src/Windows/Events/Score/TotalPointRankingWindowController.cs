using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>The window of a score event that is played in rooms.</summary>
public sealed partial class TotalPointRankingWindowController : ScoreWindowController
{
    TotalPointRankingEventStatusGetResponse eventStatus = new();
    TotalPointRankingEventElement? eventElement;
    Bag[] bags = [], garages = [];
    float bonusRate;

    public override string frameTitle => eventElement?.eventName ?? "";

    protected override int Point => eventStatus.ranking_point;
    protected override int Rank => eventStatus.ranking_rank;
    protected override (DateTime start, DateTime end)? Period => eventElement is { } running ? (running.startDate, running.endDate) : null;
    protected override ScorePointPrize? NextPrize => GlobalResources.instance.totalPointRankingEventPointRewardData.FindNext(Point, eventStatus.event_id);
    protected override IReadOnlyList<ScorePointPrize> PointPrizes => GlobalResources.instance.totalPointRankingEventPointRewardData.FindArray(eventStatus.event_id);
    protected override IReadOnlyList<ScoreRankPrize> RankPrizes => GlobalResources.instance.totalPointRankingEventRankingRewardData.FindArray(eventStatus.event_id);

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.TotalPointRankingEvent, _ => Create().Object);

    public static TotalPointRankingWindowController Create() => Create<TotalPointRankingWindowController>(navi: null);

    public override void OnStartContent(CategoryInfo info)
    {
        if (info.contentView is TotalPointRankingCreateContentView page)
            ShowRooms(page);
        else
            base.OnStartContent(info);
    }

    protected override TaskHandle LoadTop(Action<TotalPointRankingEventRanking[]?> dst, int count) =>
        CommonApi.TotalPointRankingEventRankingGetStart(reply => dst(reply.dataS), 0, count);

    protected override TaskHandle LoadNear(Action<TotalPointRankingEventRanking[]?> dst, int range) =>
        CommonApi.TotalPointRankingEventMyRankingDataGetStart(reply => dst(reply.dataS), range);

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(Load());
        eventElement = GlobalResources.instance.totalPointRankingEventData.Find(eventStatus.event_id);
        bonusRate = eventElement?.BonusOf(bags.Select(item => item.itemNo)) ?? 0;
        AddPages(GetStringTable(TotalPointRankingEventMainUI1), TotalPointRankingCreateContentView.resourcePath, UiWindowNameEnum.TotalPointRankingEvent);
    }

    IEnumerator Load()
    {
        yield return CommonApi.TotalPointRankingEventDataInitStart(_ => { });
        yield return LoadStatus();
        yield return CommonApi.GetInventoryItemListStart(reply => bags = [.. reply.inBag]);
        yield return CommonApi.ListupGarageStart((garage, _) => garages = garage);
    }

    TaskHandle LoadStatus() => CommonApi.TotalPointRankingEventStatusGetStart(reply => eventStatus = reply);
}
