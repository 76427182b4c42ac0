using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The page with the entries of a single ranking.</summary>
public sealed class SoloRankingBoardContentView : FrameContentViewAbstract
{
    [field: Bound] public SmartScrollController rankingScrollController { get; } = null!;
    [field: Bound] public Text noneText { get; } = null!;
    [field: Bound] public Text periodLabel { get; } = null!;
    [field: Bound] public Button periodButton { get; } = null!;
    [field: Bound] public Text periodButtonText { get; } = null!;
    [field: Bound] public Text periodText { get; } = null!;
}

public sealed class SoloRankingBoardContentViewController : FrameContentViewControllerAbstract
{
    const int MostCells = 10;

    TotalRankingData data = null!;
    TotalRankingElement rankingElement = null!;
    TotalRankingInfo[] places = [];
    bool currentPeriod = true;

    public SoloRankingBoardContentView contentView => Object.Get<SoloRankingBoardContentView>()!;

    static DateTime Now => SceneManager.serverTimeManager.EmulationTime;

    public static SoloRankingBoardContentViewController Create() =>
        UIUtil.CreateUI<SoloRankingBoardContentView>("GELM/SoloRanking/SoloRankingBoardContentView").Object.GetOrAdd<SoloRankingBoardContentViewController>();

    protected override void OnCreate()
    {
        contentView.periodLabel.Value = GetStringTable(SoloRankingUI16);
        contentView.noneText.Object.Active = false;
        contentView.periodButton.OnClick.Add(() => OnChangePeriod(!currentPeriod));
        contentView.rankingScrollController.onLoadCellEvent.Add((row, index) =>
        {
            if (index < places.Length)
                Show(row.Get<RankingBar>()!, places[index]);
        });
    }

    public void UpdateContent(TotalRankingData model, TotalRankingElement element)
    {
        data = model;
        rankingElement = element;
        OnChangePeriod(currentPeriod);
    }

    // Ignores clicks while the ranking is loading.
    public void OnChangePeriod(bool changeValue)
    {
        currentPeriod = changeValue;
        StartTask(CommonUtilBase.WhileConnecting(ReDisplay()));
    }

    IEnumerator ReDisplay()
    {
        var period = rankingElement.PeriodAt(Now) - (currentPeriod ? 0 : 1);
        contentView.periodText.Value = rankingElement.DatesOf(period) is var (from, to) ? GetStringTable(SoloRankingPeriodNotify, from, to) : GetStringTable(SoloRankingUI4);
        contentView.periodButtonText.Value = GetStringTable(currentPeriod ? SoloRankingUI13 : SoloRankingUI14);
        TotalRankingRankInfoResponsePacket? board = null;
        yield return data.GetTotalRankingInfoResponse(found => board = found, rankingElement.id, currentPeriod);
        UpdateRankingList(board?.rankS ?? []);
    }

    void UpdateRankingList(TotalRankingInfo[] infos)
    {
        var isOver = rankingElement.endDate < Now;
        places = isOver ? [] : infos;
        contentView.noneText.Value = GetStringTable(isOver ? SoloRankingUI4 : CommonRunkingUI1);
        contentView.noneText.Object.Active = places.Length == 0;
        contentView.rankingScrollController.Show(places.Length, MostCells);
    }

    void Show(RankingBar row, TotalRankingInfo place)
    {
        row.SetInfo(place.rank, "");
        row.pointText.Value = TotalRankingData.GetAdjustScoreNotation(rankingElement, place.score);
        row.ShowWho(data, place);
        row.button.OnClick.Clear();
        row.button.OnClick.Add(() => Open(place.id));
    }

    void Open(int id)
    {
        if (data.isGuildMode)
            GuildWindowController_Other.Create(id, frameWindowController.frameWindowNavigation);
        else
            ProfileWindowController.Create(id, navi: frameWindowController.frameWindowNavigation);
    }
}
