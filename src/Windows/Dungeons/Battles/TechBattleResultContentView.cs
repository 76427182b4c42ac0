/*
 * Holds the bound widgets of the skill battle result page and has no logic beyond naming the
 * control for the first focus. TechBattleResultController opens the page by its path, writes the
 * scores, rank and reward in Fill, and builds the list and the player's own row in ShowRanking.
 */
using GELM.Preview;

/// <summary>The page with the result of a skill battle: the score with its reward, and this week's ranking.</summary>
public sealed class TechBattleResultContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/TechnicalBattle/TechBattleResultContentView";

    [field: Bound] public ResultStage stage { get; } = null!;
    [field: Bound] public PrizePictures prizes { get; } = null!;
    [field: Bound] public Text scoreHeaderText { get; } = null!;
    [field: Bound] public Text scoreText { get; } = null!;
    [field: Bound] public Image rankIcon { get; } = null!;
    [field: Bound] public Text rankText { get; } = null!;
    [field: Bound] public Text targetScoreHeaderText { get; } = null!;
    [field: Bound] public Text targetScoreText { get; } = null!;
    [field: Bound] public Text bestScoreHeaderText { get; } = null!;
    [field: Bound] public Text bestScoreText { get; } = null!;
    [field: Bound] public Text rewardHeaderText { get; } = null!;
    [field: Bound] public Text rewardText { get; } = null!;
    /// <summary>
    /// ShowRanking switches this area off for battles whose isShowRanking is false.
    /// </summary>
    [field: Bound] public SceneObject rankingArea { get; } = null!;
    [field: Bound] public Text rankingHeaderText { get; } = null!;
    [field: Bound] public SmartScrollController rankingScroll { get; } = null!;
    /// <summary>
    /// Parent for one more TechBattleRankingCell, which ShowRanking creates at run time, apart from
    /// the scrolled rows.
    /// </summary>
    [field: Bound] public SceneObject selfRankingRoot { get; } = null!;

    // The rows of the ranking only show something.
    public override Selectable? firstControl => Object.GetAbove<FrameWindowAbstract>()?.backButton;
}
