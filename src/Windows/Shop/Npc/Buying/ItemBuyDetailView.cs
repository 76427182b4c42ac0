using GELM.Preview;

/// <summary>Tells about the chosen item, or shows it, and moves some of it into the basket or out again.</summary>
public sealed class ItemBuyDetailView : Component
{
    [Bound] SceneObject _viewObj = null!;
    [Bound] ItemCell _chosenCell = null!;
    [Bound] Button _descSwitchButton = null!;
    [Bound] ScrollView _descriptionScrollView = null!;
    [Bound] Text _descriptionText = null!;
    [Bound] EquipValueView _valueView = null!;
    [Bound] SceneObject _avatarPreviewObj = null!;
    [Bound] AvatarViewer _avatarViewer = null!;
    [Bound] Button _moveButton = null!;
    [Bound] Text _moveButtonText = null!;
    [Bound] CountInput _countInput = null!;
    [Bound] Toggle _detailDisplayToggle = null!;
    [Bound] Text _detailDisplayToggleText = null!;

    public SceneObject viewObj => _viewObj;

    /// <summary>Heads the description.</summary>
    public ItemCell chosenCell => _chosenCell;
    public Button descSwitchButton => _descSwitchButton;
    public ScrollView descriptionScrollView => _descriptionScrollView;
    public Text descriptionText => _descriptionText;

    /// <summary>Tells whether it is better than what is worn.</summary>
    public EquipValueView valueView => _valueView;
    public SceneObject avatarPreviewObj => _avatarPreviewObj;
    public AvatarViewer avatarViewer => _avatarViewer;
    public Button moveButton => _moveButton;
    public Text registButtonText => _moveButtonText;
    public CountInput countInput => _countInput;
    public Toggle detailDisplayToggle => _detailDisplayToggle;
    public Text detailDisplayToggleText => _detailDisplayToggleText;
}
