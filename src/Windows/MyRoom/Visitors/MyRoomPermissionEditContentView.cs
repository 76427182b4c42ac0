namespace GELM;

/// <summary>The friends who may not come, those who may, and whether that is asked at all.</summary>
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

    /// <summary>Said where the list of friends is empty.</summary>
    [field: Bound] public Text emptyText { get; } = null!;
}
