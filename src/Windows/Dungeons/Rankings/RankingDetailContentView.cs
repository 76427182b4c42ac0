namespace GELM.Dungeon;

/// <summary>The page of a ranking: the ranked entries on the left, the players of the chosen entry on the right.</summary>
public sealed class RankingDetailContentView : FrameContentViewAbstract
{
    [Bound] RankingDetailCell _rankingCellTemplate = null!;

    [field: Bound] public Text noContentText { get; } = null!;
    [field: Bound] public DropDown weekDropdown { get; } = null!;
    [field: Bound] public SceneObject leftArea { get; } = null!;
    [field: Bound] public SceneObject rightArea { get; } = null!;
    [field: Bound] public ScrollView rankingScrollRect { get; } = null!;
    [field: Bound] public Text rankingTitle { get; } = null!;
    [field: Bound] public Text memberTitle { get; } = null!;
    [field: Bound] public SceneObject memberListArea { get; } = null!;
    [field: Bound] public ScrollView memberScrollRect { get; } = null!;
    [field: Bound] public Text descText { get; } = null!;

    public static RankingDetailContentView Create() => UIUtil.CreateUI<RankingDetailContentView>("GELM/Dungeon/RankingDetailContentView");

    public RankingDetailCell AddCell() => _rankingCellTemplate.AddCopy();
}

/// <summary>An entry in the ranking, with its score and the leader of its players.</summary>
public sealed class RankingDetailCell : Component
{
    [Bound] Text _rankText = null!, _playerName = null!, _featureText = null!, _levelText = null!, _scoreText = null!;

    [field: Bound] public Toggle toggle { get; } = null!;

    public void UpdateContent(DungeonElement dungeonElement, DungeonRankingScoreInfo scoreInfo, int rank)
    {
        var leader = scoreInfo.leaderInfo;
        _rankText.Value = Morvik.DataUtil.RankText(rank);
        _playerName.Value = Markup.Escape(leader.name ?? "");
        _levelText.Value = leader.level > 0 ? $"Lv{leader.level}" : "";
        _featureText.Value = leader.jobNo > 0 ? GlobalResources.instance.jobData.FindByJobID(leader.jobNo)?.shortname ?? "" : "";
        _scoreText.Value = META.ScoreText(dungeonElement, scoreInfo.score);
    }
}
