namespace GELM;

/// <summary>Page with friends who may not visit the player's home, those who may, and a switch that lets all of them in.</summary>
public sealed class MyRoomPermissionEditContentView : FrameContentViewAbstract
{
    public const string templatePath = "GELM/MyRoom/MyRoomPermissionEditContentView";

    [field: Bound] public Button applicationButton { get; } = null!;
    [field: Bound] public DropdownWrapper sortDropdownWrapper { get; } = null!;
    [field: Bound] public ScrollView leftScrollView { get; } = null!;
    [field: Bound] public Text maxCountText { get; } = null!;
    [field: Bound] public ScrollView rightScrollView { get; } = null!;
    [field: Bound] public Text absencePermitDescriptionText { get; } = null!;
    [field: Bound] public Button absencePermitButton { get; } = null!;
    [field: Bound] public Text absencePermitButtonText { get; } = null!;

    /// <summary>Text that is shown if the list of friends is empty.</summary>
    [field: Bound] public Text emptyText { get; } = null!;
}
