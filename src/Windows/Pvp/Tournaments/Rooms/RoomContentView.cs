/*
 * Holds the controls that the controller of the page fills and switches: the data of the player's
 * team with the matching button, the list of battles, and the teams of the chosen battle with the
 * buttons to watch or join. It has no logic of its own. The controller hides the areas when it is
 * created and shows them as their data arrives.
 */
namespace GELM.OfficialTournament;

/// <summary>The page with the battles of a tournament, the players in the chosen one, and the points of the player's team.</summary>
public sealed class RoomContentView : FrameContentViewAbstract
{
    [field: Bound] public SceneObject teamInfoRoot { get; } = null!;
    [field: Bound] public Text teamNameLabel { get; } = null!;
    [field: Bound] public Text teamNameText { get; } = null!;
    [field: Bound] public Text bpLabel { get; } = null!;
    [field: Bound] public Text bpText { get; } = null!;
    [field: Bound] public Text qualifyRankLabel { get; } = null!;
    [field: Bound] public Text qualifyRankText { get; } = null!;
    [field: Bound] public Text matchingLabel { get; } = null!;
    [field: Bound] public Button matchingButton { get; } = null!;
    [field: Bound] public Text matchingButtonLabel { get; } = null!;

    [field: Bound] public SceneObject roomListArea { get; } = null!;
    [field: Bound] public Text roomListLabel { get; } = null!;
    [field: Bound] public ScrollView roomList { get; } = null!;
    /// <summary>
    /// Template of a row. ListBattles clears the old copies and then adds one copy for each battle.
    /// </summary>
    [field: Bound] public RoomCell roomCell { get; } = null!;

    [field: Bound] public SceneObject teamListArea { get; } = null!;
    [field: Bound] public Text teamListLabel { get; } = null!;
    [field: Bound] public ScrollView teamList { get; } = null!;
    [field: Bound] public Button watchingButton { get; } = null!;
    [field: Bound] public Text watchingButtonLabel { get; } = null!;
    /// <summary>
    /// OnClickRoomCell shows this button for the battle of the player's own team and hides it for
    /// others.
    /// </summary>
    [field: Bound] public Button joinButton { get; } = null!;
    [field: Bound] public Text joinButtonLabel { get; } = null!;

    /// <summary>Text shown if there are no battles.</summary>
    [field: Bound] public Text statusDescText { get; } = null!;
}
