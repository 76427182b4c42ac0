namespace GELM.OfficialTournament;

/// <summary>The battles of a cup, who is in the chosen one, and how the own team stands.</summary>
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
    [field: Bound] public RoomCell roomCell { get; } = null!;

    [field: Bound] public SceneObject teamListArea { get; } = null!;
    [field: Bound] public Text teamListLabel { get; } = null!;
    [field: Bound] public ScrollView teamList { get; } = null!;
    [field: Bound] public Button watchingButton { get; } = null!;
    [field: Bound] public Text watchingButtonLabel { get; } = null!;
    [field: Bound] public Button joinButton { get; } = null!;
    [field: Bound] public Text joinButtonLabel { get; } = null!;

    /// <summary>Stands there in place of a list without battles.</summary>
    [field: Bound] public Text statusDescText { get; } = null!;
}
