using System.Collections;
using static RankingData;
using static StringTable;
using static StringTable.TableData;

/// <summary>
/// Base class of the pages in the ranking window. Each period is loaded once. The player's own place is always shown, even if it is not in
/// the list.
/// </summary>
public abstract class RankingContentViewController : FrameContentViewControllerAbstract
{
    const int barViewCount = 8;

    RankingBar ownRankingBar = null!;
    Ranking shown = new([], null);

    public RankingContentView view => Object.Get<RankingContentView>()!;

    protected RankingData rankingData { get; private set; } = null!;

    protected FrameWindowNavigation navigation => frameWindowController.frameWindowNavigation;

    protected abstract RankingController.Category category { get; }

    /// <summary>ID of the player's character or guild.</summary>
    protected abstract int ownId { get; }

    protected virtual bool hasPeriods => false;

    protected PeriodType periodType { get; private set; }

    protected static T Create<T>() where T : RankingContentViewController, new() => UIUtil.CreateUI<RankingContentView>(RankingContentView.Path).Object.GetOrAdd<T>();

    protected override void OnCreate()
    {
        ownRankingBar = UIUtil.CreateUI<RankingBar>("GELM/Ranking/RankingBar", view.ownBarRoot);
        ownRankingBar.button.Enabled = false;
        view.ownBarRoot.Active = false;
        view.noneText.Value = GetStringTable(CommonRunkingUI1);
        view.noneText.Object.Active = false;
        view.periodTypeRootObj.Active = hasPeriods;
        view.smartScrollController.onLoadCellEvent.Add((cell, index) =>
        {
            if (index >= 0 && index < shown.barInfoList.Count)
                Show(cell.Get<RankingBar>()!, shown.barInfoList[index]);
        });
    }

    public void SetRankingData(RankingData data)
    {
        rankingData = data;
        var periods = view.periodTypeDropdownWrapper;
        periods.AddOptions<PeriodType>([new(PeriodType.ThisWeek, GetStringTable(PvRunkingUI9)), new(PeriodType.LastWeek, GetStringTable(PvRunkingUI11))], PeriodType.ThisWeek);
        periods.onValueChanged = period => Show((PeriodType)period);
        Show(PeriodType.ThisWeek);
    }

    protected abstract TaskHandle GetBarInfoTask(PeriodType period, Action<List<BarInfo>> dst);

    /// <summary>Asks the server for the player's own place if the list does not contain it.</summary>
    protected abstract TaskHandle GetOwnBarInfoOutsideRankingTask(Action<BarInfo> dst);

    protected abstract void RankingBarSetting(RankingBar bar, BarInfo info);

    /// <summary>Opens the profile of a character or guild from the list.</summary>
    protected abstract void Open(int id);

    void Show(PeriodType period)
    {
        periodType = period;
        if (rankingData.GetRankingCache(category, period) is { } known)
            Show(known);
        else
            StartTask(CommonUtilBase.WhileConnecting(TypeChangeTask(period)));
    }

    // Loads the ranking of a period. The connecting dialog covers the page meanwhile, so that the player cannot choose another period.
    IEnumerator TypeChangeTask(PeriodType period)
    {
        List<BarInfo>? list = null;
        yield return GetBarInfoTask(period, bars => list = bars);
        var own = list?.Find(bar => bar.id == ownId);
        if (own is null && ownId > 0)
            yield return GetOwnBarInfoOutsideRankingTask(bar => own = bar);
        var ranking = new Ranking(list ?? [], own);
        if (list is not null)
            rankingData.RegisterRankingCache(category, period, ranking);
        Show(ranking);
    }

    void Show(Ranking ranking)
    {
        shown = ranking;
        view.ownBarRoot.Active = ranking.ownBarInfo is not null;
        if (ranking.ownBarInfo is { } own)
            RankingBarSetting(ownRankingBar, own);
        view.noneText.Object.Active = ranking.barInfoList.Count < 1;
        view.smartScrollController.Show(ranking.barInfoList.Count, barViewCount);
    }

    void Show(RankingBar bar, BarInfo info)
    {
        RankingBarSetting(bar, info);
        bar.button.OnClick.Clear();
        bar.button.OnClick.Add(() => Open(info.id));
    }
}
