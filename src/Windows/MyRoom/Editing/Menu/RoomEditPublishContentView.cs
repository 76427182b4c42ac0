/// <summary>Page for publishing the room, so that others see its changes.</summary>
public sealed class RoomEditPublishContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/RoomEdit/RoomEditPublishContentView";

    [field: Bound] public Text cautionLabel { get; } = null!;
    [field: Bound] public Button okButton { get; } = null!;
}
