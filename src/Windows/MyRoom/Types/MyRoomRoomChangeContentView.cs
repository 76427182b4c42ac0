namespace GELM;

/// <summary>Page with all kinds of homes.</summary>
public sealed class MyRoomRoomChangeContentView : FrameContentViewAbstract
{
    public const string templatePath = "GELM/MyRoom/MyRoomRoomChangeContentView";

    [field: Bound] public Text menuText { get; } = null!;
    [field: Bound] public ScrollView scrollView { get; } = null!;
}
