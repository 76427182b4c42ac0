/// <summary>The page with the player's own score and rank in a score event.</summary>
public sealed class TotalPointRankingScoreContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/TotalPointRanking/TotalPointRankingScoreContentView";

    [field: Bound] public Text rankLabel { get; } = null!;
    [field: Bound] public Text pointLabel { get; } = null!;
    [field: Bound] public Text nextRewardLabel { get; } = null!;
    [field: Bound] public Text behindLabel { get; } = null!;
    [field: Bound] public Text periodLabel { get; } = null!;
}

/// <summary>The page with the ranking of a score event.</summary>
public sealed class TotalPointRankingBoardContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/TotalPointRanking/TotalPointRankingBoardContentView";

    [field: Bound] public TotalPointRankingBoardBar barTemplate { get; } = null!;
    [field: Bound] public ScrollView rewardScrollRect { get; } = null!;
    [field: Bound] public Text allButtonLabel { get; } = null!;
    [field: Bound] public Text nearButtonLabel { get; } = null!;
    [field: Bound] public Button allButton { get; } = null!;
    [field: Bound] public Button nearButton { get; } = null!;

    /// <summary>Rows created so far. Those that are not needed are inactive.</summary>
    public List<TotalPointRankingBoardBar> barInstList { get; } = [];
}

/// <summary>The page with the rewards for ranks or for points.</summary>
public sealed class TotalPointRankingRewardContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/TotalPointRanking/TotalPointRankingRewardContentView";

    [field: Bound] public SceneObject barTemplate { get; } = null!;
    [field: Bound] public Text lastPlaceText { get; } = null!;
    [field: Bound] public ScrollView rewardScrollRect { get; } = null!;
}

/// <summary>The page with the rooms of a score event, and the price and rewards of the chosen one.</summary>
public sealed class TotalPointRankingCreateContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/TotalPointRanking/TotalPointRankingCreateContentView";

    [field: Bound] public SceneObject levelBar { get; } = null!;
    [field: Bound] public Text okButtonText { get; } = null!;
    [field: Bound] public Button okButton { get; } = null!;
    [field: Bound] public PlacePicture picture { get; } = null!;
    [field: Bound] public SceneObject conditionRoot { get; } = null!;
    [field: Bound] public ScrollView levelScrollRect { get; } = null!;
}

/// <summary>A fact about a room, such as its price or a reward.</summary>
public sealed class TotalPointRankingCell : Component
{
    public const string resourcePath = "GELM/TotalPointRanking/TotalPointRankingCell";

    [Bound] Text _titleText = null!, _valueText = null!;

    public void SetText(string title, string value)
    {
        _titleText.Value = title;
        SetValue(value);
    }

    public void SetValue(string value) => _valueText.Value = value;
}

/// <summary>The page with the result of a room in a score event.</summary>
public sealed class TotalPointRankingResultContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/TotalPointRanking/TotalPointRankingResultContentView";

    [field: Bound] public Text damageLabel { get; } = null!;
    [field: Bound] public Text getPointLabel { get; } = null!;
    [field: Bound] public Text totalPointLabel { get; } = null!;
    [field: Bound] public SceneObject prizePane { get; } = null!;
    [field: Bound] public Text rewardLabel { get; } = null!;
}
