using GELM.Preview;

/// <summary>Tells about the chosen item, or shows it, and moves some of it into the basket or out again.</summary>
public sealed class ItemBuyDetailView : Component
{
    [Bound] Text _moveButtonText = null!;

    [field: Bound] public SceneObject viewObj { get; } = null!;

    /// <summary>Heads the description.</summary>
    [field: Bound] public ItemCell chosenCell { get; } = null!;
    [field: Bound] public Button descSwitchButton { get; } = null!;
    [field: Bound] public ScrollView descriptionScrollView { get; } = null!;
    [field: Bound] public Text descriptionText { get; } = null!;

    /// <summary>Tells whether it is better than what is worn.</summary>
    [field: Bound] public EquipValueView valueView { get; } = null!;
    [field: Bound] public SceneObject avatarPreviewObj { get; } = null!;
    [field: Bound] public AvatarViewer avatarViewer { get; } = null!;
    [field: Bound] public Button moveButton { get; } = null!;
    public Text registButtonText => _moveButtonText;
    [field: Bound] public CountInput countInput { get; } = null!;
    [field: Bound] public Toggle detailDisplayToggle { get; } = null!;
    [field: Bound] public Text detailDisplayToggleText { get; } = null!;
}
