namespace GELM;

/// <summary>Page with a list of furniture, the number of pieces, and the chosen piece.</summary>
public sealed class MyRoomGarageContentView : FurnitureStageContentView
{
    public const string templatePath = "GELM/MyRoom/MyRoomGarageContentView";

    [field: Bound] public Text garageNumTitleText { get; } = null!;
    [field: Bound] public Text garageNumAmountText { get; } = null!;
    [field: Bound] public DropdownWrapper categoryDropdownWrapper { get; } = null!;
    [field: Bound] public DropdownWrapper sortDropdownWrapper { get; } = null!;
    [field: Bound] public ScrollView barScrollView { get; } = null!;
    [field: Bound] public ToggleGroup barToggleGroup { get; } = null!;
    [field: Bound] public SceneObject detailRootObj { get; } = null!;

    /// <summary>Text that is shown if the list is empty.</summary>
    [field: Bound] public Text emptyText { get; } = null!;
}
