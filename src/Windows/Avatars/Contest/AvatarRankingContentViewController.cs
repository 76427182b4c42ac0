/*
 * Downloads the ranking of a contest in blocks, then filters, sorts and lays it out in rows that
 * are filled as they scroll into view. OnStart runs UpdateAvatarNiceRanking, which fills
 * avatarNiceRankingList and calls UpdateRankingList; that method derives
 * avatarNiceRankingFilteredList from it without a new request. The scroll list then calls
 * OnRankingCellUpdate for each row it loads, which takes its entries from the filtered list and
 * their ranks from the full one. The search button only repeats the filtering, while the reset
 * button downloads again.
 */
using System.Collections;
using static Morvik.FilterUtil.Gender;
using static Morvik.SortUtil;
using static StringTable;
using static StringTable.TableData;

/// <summary>Lists the entries of a contest, five in each row.</summary>
public sealed partial class AvatarRankingContentViewController : FrameContentViewControllerAbstract
{
    public enum RankingType
    {
        ThisWeek,
        LastWeek,
    }

    const int rankingRequestCount = 100, rankingRowCount = 5, rankingColumnCount = 5, IconRanks = 10;

    /// <summary>
    /// The value of the sort dropdown is an index into this array, and its titles are made from the
    /// same array, so both follow the order here.
    /// </summary>
    static readonly SortType[] sortTypes = [SortType.NicePointDesc, SortType.NicePointAsc, SortType.RankingEntryDesc, SortType.RankingEntryAsc];

    /// <summary>
    /// Keeps the downloaded order, best entry first. Ranks are derived from positions in this list,
    /// so sorting and filtering must work on a copy.
    /// </summary>
    readonly List<AvatarNiceRanking> avatarNiceRankingList = [];
    List<AvatarNiceRanking> avatarNiceRankingFilteredList = [];
    AvatarRankingContentView? _contentView;
    RankingType rankingType;
    int? topPeopleCount;
    /// <summary>
    /// Comes from the server's reply, not from the time table. It finds the contest's period, loads
    /// the previews and goes out with each pressed entry.
    /// </summary>
    int rankingSeasonId;
    bool isUpdateAvatarNiceRanking;

    public AvatarRankingContentView contentView => _contentView ??= Object.Get<AvatarRankingContentView>()!;

    /// <summary>Raised with the ID of the contest and the pressed entry.</summary>
    public GameEvent<int, AvatarNiceRanking> onClickEntryEvent { get; } = new();

    /// <summary>
    /// Searching is offered only for the full list of the running contest, not for a shortened one
    /// or for last week's.
    /// </summary>
    bool canUseSearch => topPeopleCount is null && rankingType == RankingType.ThisWeek;

    /// <summary>
    /// The input fields themselves hold the search state. The dropdown value is cast straight to
    /// FilterType, so the options must be in the order of that enum's numbers.
    /// </summary>
    SearchInfo currentSearchInfo
    {
        get => new(contentView.searchKeywordInput.Text, (FilterType)contentView.genderDropdown.Value);
        set
        {
            contentView.searchKeywordInput.Text = value.keyword;
            contentView.genderDropdown.Value = (int)value.gender;
        }
    }

    /// <param name="rankingType">The running contest, or the one before.</param>
    /// <param name="topPeopleCount">Number of entries that are shown, beginning with the best; null for all.</param>
    public static AvatarRankingContentViewController Create(RankingType rankingType, int? topPeopleCount)
    {
        var page = UIUtil.CreateUI<AvatarRankingContentView>("GELM/AvatarContest/AvatarRankingContentView").Object.GetOrAdd<AvatarRankingContentViewController>();
        // OnCreate does not use these two values; they are first needed by the download that
        // OnStart begins.
        page.rankingType = rankingType;
        page.topPeopleCount = topPeopleCount;
        return page;
    }

    protected override void OnCreate()
    {
        contentView.genderDropdown.ClearOptions();
        contentView.genderDropdown.AddOptions(allFilterTypes.Select(FilterTitle));
        contentView.sortDropdown.ClearOptions();
        contentView.sortDropdown.AddOptions(SortTitles(sortTypes));
        contentView.searchKeywordPlaceholderText.Value = GetStringTable(GuildListUI2);
        contentView.searchButtonLabel.Value = GetStringTable(GuildListUI3);
        contentView.restButtonLabel.Value = GetStringTable(GuildListUI4);
        contentView.periodLabel.Value = GetStringTable(AvatarRankingUI11);
        contentView.periodText.Value = "";
        contentView.noneText.Object.Active = false;
        // Both areas stay hidden until the first download has ended and it is known whether they
        // apply.
        contentView.searchArea.Active = false;
        contentView.periodArea.Active = false;
        currentSearchInfo = SearchInfo.defaultInfo;
        contentView.restButton.OnClick.Add(OnClickResetButton);
        contentView.searchButton.OnClick.Add(UpdateRankingList);
        contentView.rows.onLoadCellEvent.Add(OnRankingCellUpdate);
        contentView.rows.onUnloadCellEvent.Add(OnRankingCellUnload);
    }

    protected override void OnStart() => StartTask(UpdateAvatarNiceRanking());

    public IEnumerator UpdateAvatarNiceRanking()
    {
        // A second call during a download leaves here, before the try block, so it neither mixes
        // its entries into the list nor clears the flag of the first call.
        if (isUpdateAvatarNiceRanking)
            yield break;
        isUpdateAvatarNiceRanking = true;
        try
        {
            avatarNiceRankingList.Clear();
            yield return CommonUtilBase.WhileConnecting(Download());
            contentView.searchArea.Active = canUseSearch;
            // Cuts the list after the download: with a limit of 100 and 250 entries, the last 150
            // are removed. A shorter list stays as it is.
            if (topPeopleCount is { } most && avatarNiceRankingList.Count > most)
                avatarNiceRankingList.RemoveRange(most, avatarNiceRankingList.Count - most);
            var contest = GlobalResources.instance.avatarNiceRankingTimeTableData.Find(rankingSeasonId);
            contentView.periodArea.Active = contest is not null;
            contentView.periodText.Value = contest?.PeriodText ?? "";
            UpdateRankingList();
        }
        finally
        {
            isUpdateAvatarNiceRanking = false;
        }
    }

    // A missing response also ends the download; it counts as a ranking without entries.
    IEnumerator Download()
    {
        int received;
        // The number of entries so far is the offset of the next request. With 250 entries the
        // offsets are 0, 100 and 200, and the third reply ends the loop with 50. With exactly 200,
        // a third reply without entries is needed to see the end.
        do
        {
            // Without this reset, a request that never calls take would leave the 100 of the round
            // before, and the loop would go on.
            received = 0;
            Action<AvatarNiceRankingV2Response> take = reply =>
            {
                rankingSeasonId = reply.rankingId;
                received = reply.dataS!.Length;
                avatarNiceRankingList.AddRange(reply.dataS);
            };
            yield return rankingType == RankingType.ThisWeek
                ? CommonApi.AvatarNiceRankingV2GetStart(take, avatarNiceRankingList.Count, rankingRequestCount)
                : CommonApi.AvatarNiceLastRankingV2GetStart(take, avatarNiceRankingList.Count, rankingRequestCount);
        }
        while (received >= rankingRequestCount);
    }

    public void UpdateRankingList()
    {
        var search = currentSearchInfo;
        avatarNiceRankingFilteredList = SearchSort(sortTypes[contentView.sortDropdown.Value], avatarNiceRankingList.Where(search.Fits));
        contentView.noneText.Object.Active = avatarNiceRankingFilteredList.Count == 0;
        // Tells a contest without entries from a search that found nothing.
        contentView.noneText.Value = GetStringTable(avatarNiceRankingList.Count == 0 ? AvatarRankingUI5 : AvatarRankingUI7);
        // Rounds up, so that a partly filled row counts: 12 entries give 16 / 5 = 3 rows, 10 give
        // 2, and none give 0.
        var count = (avatarNiceRankingFilteredList.Count + rankingColumnCount - 1) / rankingColumnCount;
        var rows = contentView.rows;
        rows.ClearCellList();
        rows.cellViewCount = 0;
        rows.contentCount = count;
        rows.cellViewCount = Math.Min(count, rankingRowCount);
    }

    void OnRankingCellUpdate(SceneObject row, int at)
    {
        var cells = row.GetOrAdd<AvatarRankingContentRowCellController>();
        cells.cellCount = rankingColumnCount;
        for (var i = 0; i < rankingColumnCount; i++)
        {
            var cell = cells.cells[i];
            // Rows are reused while scrolling. Handlers left from an earlier load would raise the
            // event more than once for one press.
            cell.onClickCellEvent.Clear();
            // Position in the filtered list: the third cell of row 2 has index 12. With 12 entries
            // that is past the end, so this cell and those after it are hidden.
            if (at * rankingColumnCount + i is var index && index >= avatarNiceRankingFilteredList.Count)
            {
                cell.UpdateContent();
                continue;
            }
            cell.onClickCellEvent.Add(OnClickEntry);
            var entry = avatarNiceRankingFilteredList[index];
            // Looks for the entry among the first ten of the unfiltered list, so its rank icon
            // stays the same under any sorting or search. Index 2 gives rank 3; an entry that is
            // not found gives -1 + 1 = 0, which shows no icon.
            cell.UpdateContent(entry, rankingSeasonId,
                1 + avatarNiceRankingList.FindIndex(0, Math.Min(IconRanks, avatarNiceRankingList.Count), best => best.entryNo == entry.entryNo));
        }
    }

    static void OnRankingCellUnload(SceneObject row, int at)
    {
        foreach (var cell in row.GetOrAdd<AvatarRankingContentRowCellController>().cells)
            cell.UnloadContent();
    }

    void OnClickEntry(AvatarNiceRanking row) => onClickEntryEvent.Raise(rankingSeasonId, row);

    void OnClickResetButton()
    {
        contentView.searchKeywordInput.Text = "";
        StartTask(UpdateAvatarNiceRanking());
    }

    /// <summary>
    /// Rank 1 is the best, so most points first means ascending rank, and fewest points first means
    /// descending rank.
    /// </summary>
    static List<AvatarNiceRanking> SearchSort(SortType sortType, IEnumerable<AvatarNiceRanking> list) => sortType switch
    {
        SortType.RankingEntryAsc => [.. list.OrderBy(row => row.entryNo)],
        SortType.RankingEntryDesc => [.. list.OrderByDescending(row => row.entryNo)],
        SortType.NicePointDesc => [.. list.OrderBy(row => row.rankingRank)],
        _ => [.. list.OrderByDescending(row => row.rankingRank)],
    };

    /// <summary>Search filter: a name and a gender.</summary>
    public readonly record struct SearchInfo(string keyword, FilterType gender)
    {
        public static readonly SearchInfo defaultInfo = new("", FilterType.All);

        /// <summary>
        /// Apart from All, the filter numbers are one higher than genderTypeNo: filter value 2 fits
        /// type 1.
        /// </summary>
        public bool Fits(AvatarNiceRanking row) =>
            keyword.IsFoundIn(row.characterName)
            && (gender == FilterType.All || row.genderTypeNo == (int)gender - 1);
    }
}
