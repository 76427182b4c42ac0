using static StringTable.TableData;

namespace GELM.Dungeon;

/// <summary>Page with the skill and defence battles that have a ranking, and the player's place in this week or the last one.</summary>
public sealed class RankingListContentView : FrameContentViewAbstract
{
    [Bound] Text _headerTemplate = null!;
    [Bound] RankingListCell _rankingListCellTemplate = null!;

    [field: Bound] public Text noContentText { get; } = null!;
    [field: Bound] public DropDown weekDropdown { get; } = null!;
    [field: Bound] public ScrollView rankingArea { get; } = null!;
    [field: Bound] public Text descText { get; } = null!;

    /// <summary>Choices of the drop-down list: this week, then last week.</summary>
    public static string[] weekDropdownItemList => [StringTable.GetStringTable(DefenseUI48), StringTable.GetStringTable(DefenseUI49)];

    public static RankingListContentView Create() => UIUtil.CreateUI<RankingListContentView>("GELM/Dungeon/RankingListContentView");

    public void Clear() => rankingArea.Content!.Object.ClearCopies();

    public void AddHeader(string title) => _headerTemplate.AddCopy().Value = title;

    public RankingListCell AddCell() => _rankingListCellTemplate.AddCopy();
}

/// <summary>A dungeon, and the player's place in its ranking.</summary>
public sealed class RankingListCell : Component
{
    [Bound] Text _roomName = null!, _rankText = null!, _scoreText = null!;

    [field: Bound] public Button button { get; } = null!;

    public void UpdateContent(DungeonElement dungeonElement, DungeonRankingInfo rankingInfo)
    {
        _roomName.Value = META.FlatName(dungeonElement);
        _rankText.Value = Morvik.DataUtil.RankText(rankingInfo.myRank);
        _scoreText.Value = META.ScoreText(dungeonElement, rankingInfo.topScore);
    }
}
