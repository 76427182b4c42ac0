using GELM.Preview;

/// <summary>Details of the chosen item: its description or preview, and a button that moves pieces into the basket or out of it.</summary>
public sealed class ItemBuyDetailView : Component
{
    [Bound] Text _moveButtonText = null!;

    [field: Bound] public SceneObject viewObj { get; } = null!;

    /// <summary>Cell of the chosen item, above its description.</summary>
    [field: Bound] public ItemCell chosenCell { get; } = null!;
    [field: Bound] public Button descSwitchButton { get; } = null!;
    [field: Bound] public ScrollView descriptionScrollView { get; } = null!;
    [field: Bound] public Text descriptionText { get; } = null!;

    /// <summary>Comparison of the item's values with those of the gear that the player wears.</summary>
    [field: Bound] public EquipValueView valueView { get; } = null!;
    [field: Bound] public SceneObject avatarPreviewObj { get; } = null!;
    [field: Bound] public AvatarViewer avatarViewer { get; } = null!;
    [field: Bound] public Button moveButton { get; } = null!;
    public Text registButtonText => _moveButtonText;
    [field: Bound] public CountInput countInput { get; } = null!;
    [field: Bound] public Toggle detailDisplayToggle { get; } = null!;
    [field: Bound] public Text detailDisplayToggleText { get; } = null!;
}
