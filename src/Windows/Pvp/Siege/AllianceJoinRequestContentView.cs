namespace GELM.Siege;

public sealed class AllianceJoinRequestContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/Siege/AllianceJoinRequestContentView";

    [field: Bound] public ScrollView requestList { get; } = null!;
    [field: Bound] public SceneObject noneText { get; } = null!;

    /// <summary>Button that opens the window of the chosen guild.</summary>
    [field: Bound] public Button descriptionButton { get; } = null!;

    /// <summary>Button that answers the request of the chosen guild.</summary>
    [field: Bound] public Button submitButton { get; } = null!;
}
