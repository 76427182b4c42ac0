/*
 * Gives the code that fills the result page access to its controls, with hardly any logic of its
 * own. Most controls are read-only properties, while mission rows are made through AddMission,
 * which copies a bar and lets the copy write its own texts.
 */
using GELM.Preview;

/// <summary>The page with the result of a defence battle, in which players protect a target. A button opens this week's ranking.</summary>
public sealed class DefenseResultContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/DefenseBattle/DefenseResultContentView";

    /// <summary>
    /// Pattern for the mission rows: AddMission writes to a copy, not to this bar.
    /// </summary>
    [Bound] DefenseMissionBar _missionBar = null!;

    [field: Bound] public ResultStage stage { get; } = null!;
    [field: Bound] public PrizePictures prizes { get; } = null!;
    [field: Bound] public Text battleNameText { get; } = null!;
    [field: Bound] public Text rankHeaderText { get; } = null!;
    [field: Bound] public Image rankIconAtlas { get; } = null!;
    [field: Bound] public Text scoreText { get; } = null!;
    [field: Bound] public Text scoreValueText { get; } = null!;
    [field: Bound] public Text rewardHeaderText { get; } = null!;
    [field: Bound] public Text rewardValueText { get; } = null!;
    [field: Bound] public ScrollView missionScroll { get; } = null!;
    [field: Bound] public Button switchButton { get; } = null!;
    [field: Bound] public Text switchButtonText { get; } = null!;
    [field: Bound] public Text rankingHeader { get; } = null!;
    [field: Bound] public SmartScrollController rankingScroll { get; } = null!;
    [field: Bound] public SceneObject selfRankingCellRoot { get; } = null!;
    /// <summary>
    /// The window controller keeps this root and rankingContentRoot opposite to each other when the
    /// button is pressed, and takes the window title from the latter.
    /// </summary>
    [field: Bound] public SceneObject detailContentRoot { get; } = null!;
    [field: Bound] public SceneObject rankingContentRoot { get; } = null!;

    /// <summary>
    /// Each call adds one more row, and nothing here removes the earlier ones.
    /// </summary>
    public void AddMission(string label, string value) => _missionBar.AddCopy().Show(label, value);
}

public sealed class DefenseMissionBar : Component
{
    [Bound] Text _labelText = null!, _valueText = null!;

    public void Show(string label, string value)
    {
        _labelText.Value = label;
        _valueText.Value = value;
    }
}
