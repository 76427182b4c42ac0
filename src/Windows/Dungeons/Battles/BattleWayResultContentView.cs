/*
 * Holds the controls of the race result page, without any logic of its own.
 * BattleWayResultContentViewController loads it from Path, hides its areas at first and shows them
 * as results arrive.
 */
using GELM.Preview;

/// <summary>The page with the result of a race: the winner, the places of all others, and the player's rewards.</summary>
public sealed class BattleWayResultContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/TechnicalBattle/BattleWayResultContentView";

    [field: Bound] public ResultStage stage { get; } = null!;
    [field: Bound] public PrizePictures prizes { get; } = null!;
    [field: Bound] public SceneObject rankingArea { get; } = null!;
    [field: Bound] public Text rankingTile { get; } = null!;
    /// <summary>
    /// Parent of the ranking rows, which the controller creates one by one for each team.
    /// </summary>
    [field: Bound] public SceneObject rankingContent { get; } = null!;
    [field: Bound] public SceneObject winnerArea { get; } = null!;
    /// <summary>
    /// The controller shows one of these three pictures: the first two depend on who won, the third
    /// stands for a race without a winner.
    /// </summary>
    [field: Bound] public SceneObject winImage { get; } = null!;
    [field: Bound] public SceneObject loseImage { get; } = null!;
    [field: Bound] public SceneObject drawImage { get; } = null!;
    [field: Bound] public ProfileIcon profileIcon { get; } = null!;
    [field: Bound] public Text playerLv { get; } = null!;
    [field: Bound] public Text playerName { get; } = null!;
    [field: Bound] public Text featureName { get; } = null!;
    [field: Bound] public Button closeButton { get; } = null!;
    [field: Bound] public Text closeButtonLabel { get; } = null!;
    [field: Bound] public SceneObject rewardArea { get; } = null!;
    [field: Bound] public Text rewardLabel { get; } = null!;
    [field: Bound] public Text rewardText { get; } = null!;

    /// <summary>
    /// Closing is offered first.
    /// </summary>
    public override Selectable? firstControl => closeButton;
}
