/// <summary>Page with two ways to start over: from the published state, or from an empty room.</summary>
public sealed class RoomEditResetContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/RoomEdit/RoomEditResetContentView";

    [field: Bound] public Button resetButton { get; } = null!;
    [field: Bound] public Button defaultButton { get; } = null!;
}
