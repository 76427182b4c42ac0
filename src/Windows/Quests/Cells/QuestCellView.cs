namespace GELM.Quest;

/// <summary>A row of the quest window, whatever it stands for.</summary>
public sealed class QuestCellView : Component
{
    [Bound] SceneObject _selectImageArea = null!;
    [Bound] Button? _favoriteButton;
    [Bound] Image? _favoriteSelectGraphic;
    [Bound] Text _titleText = null!;
    [Bound] Text? _restTimeText;
    [Bound] Image? _newIcon, _clearIcon, _gainWaiNormalIcon, _gainWaiPaidIcon, _forceClearIcon;
    [Bound] Button _cellButton = null!;
    [Bound] Color _titleColor, _closedTitleColor, _selectedTitleColor;
    bool _isOpen = true;

    public SceneObject selectImageArea => _selectImageArea;
    public Button? favoriteButton => _favoriteButton;
    public Image? favoriteSelectGraphic => _favoriteSelectGraphic;
    public Text titleText => _titleText;
    public Text? restTimeText => _restTimeText;
    public Image? newIcon => _newIcon;
    public Image? clearIcon => _clearIcon;
    public Image? gainWaiNormalIcon => _gainWaiNormalIcon;
    public Image? gainWaiPaidIcon => _gainWaiPaidIcon;
    public Image? forceClearIcon => _forceClearIcon;
    public Button cellButton => _cellButton;

    /// <summary>What the player cannot do yet stands back.</summary>
    public bool isOpen
    {
        set
        {
            _isOpen = value;
            ShowColor();
        }
    }

    public bool isSelected
    {
        set
        {
            _selectImageArea.Active = value;
            ShowColor();
        }
    }

    void ShowColor() => _titleText.Color = !_isOpen ? _closedTitleColor : _selectImageArea.Active ? _selectedTitleColor : _titleColor;
}
