using System.Collections;

/// <summary>Lists past contests that had any entries, each with its best ten. The latest one comes first.</summary>
public sealed class AvatarRankingArchiveContentViewController : FrameContentViewControllerAbstract
{
    const int rankingRowCount = 4;

    readonly List<(int pastCount, AvatarNiceRankingTimeTableElement contest)> enablePastSeasonElementList = [];

    // Rows that wait to be loaded. Only one is loaded at a time, because their pictures would disturb each other.
    readonly Queue<(SceneObject row, int at)> waiting = [];
    TaskHandle? loading;
    AvatarRankingArchiveContentView? _contentView;

    public AvatarRankingArchiveContentView contentView => _contentView ??= Object.Get<AvatarRankingArchiveContentView>()!;

    /// <summary>Raised with the ID of the contest and the pressed entry.</summary>
    public GameEvent<int, AvatarNiceRanking> onClickEntryEvent { get; } = new();

    static int rankingRequestCount => GlobalResources.instance.constData.contestPastMax;

    public static AvatarRankingArchiveContentViewController Create() =>
        UIUtil.CreateUI<AvatarRankingArchiveContentView>("GELM/AvatarContest/AvatarRankingArchiveContentView")
            .Object.GetOrAdd<AvatarRankingArchiveContentViewController>();

    protected override void OnCreate()
    {
        contentView.noneText.Object.Active = false;
        contentView.smartScrollRect.onLoadCellEvent.Add(OnRankingCellUpdate);
        contentView.smartScrollRect.onUnloadCellEvent.Add(OnRankingCellUnload);
    }

    protected override void OnStart() => UpdateAvatarNiceRanking();

    public void UpdateAvatarNiceRanking() => StartTask(CommonUtilBase.WhileConnecting(FindContests()));

    IEnumerator FindContests()
    {
        enablePastSeasonElementList.Clear();
        foreach (var (at, contest) in GlobalResources.instance.avatarNiceRankingTimeTableData
            .FindPastFromTime(SceneManager.serverTimeManager.EmulationTime).OrderByDescending(contest => contest.endDate).Take(rankingRequestCount).Index())
        {
            var isEmpty = true;
            yield return CommonApi.AvatarNicePastRankingGetStart(reply => isEmpty = reply is not { dataS.Length: > 0 }, at + 1, 0, 1);
            if (!isEmpty)
                enablePastSeasonElementList.Add((at + 1, contest));
        }
        UpdateRankingList();
    }

    public void UpdateRankingList()
    {
        var rows = contentView.smartScrollRect;
        var count = enablePastSeasonElementList.Count;
        contentView.noneText.Object.Active = count == 0;
        rows.contentCount = count;
        rows.cellViewCount = 0;
        rows.cellViewCount = Math.Min(count, rankingRowCount);
    }

    void OnRankingCellUpdate(SceneObject row, int at)
    {
        if (at >= enablePastSeasonElementList.Count)
            return;
        waiting.Enqueue((row, at));
        if (loading is not { IsDone: false })
            loading = StartTask(LoadRows());
    }

    static void OnRankingCellUnload(SceneObject row, int at) => row.GetOrAdd<AvatarRankingArchiveContentCellController>().UnloadContent();

    IEnumerator LoadRows()
    {
        while (waiting.TryDequeue(out var next))
        {
            // Skips a row that has been scrolled to another contest in the meantime: it is in the queue a second time and is loaded later.
            if (!next.row.Exists() || waiting.Any(later => later.row == next.row))
                continue;
            var row = next.row.GetOrAdd<AvatarRankingArchiveContentCellController>();
            row.onClickCellEvent.Clear();
            row.onClickCellEvent.Add(onClickEntryEvent.Raise);
            var (pastCount, contest) = enablePastSeasonElementList[next.at];
            yield return row.UpdateContent(pastCount, contest);
        }
    }
}
