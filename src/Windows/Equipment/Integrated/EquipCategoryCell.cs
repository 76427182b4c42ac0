namespace GELM.IntegrateEquip;

/// <summary>A group in the list of groups.</summary>
public sealed class EquipCategoryCell : Component
{
    [Bound] Image _frameImage = null!, _selectImage = null!, _icon = null!;
    [Bound] Text _title = null!;
    [Bound] Button _button = null!;
    [Bound] Color _titleColor, _selectedTitleColor;

    public EquipGroup equipGroup { get; set; }

    public Image frameImage => _frameImage;
    public Image icon => _icon;
    public Text title => _title;
    public Button button => _button;

    public bool isSelected
    {
        set
        {
            _selectImage.Object.Active = value;
            _title.Color = value ? _selectedTitleColor : _titleColor;
        }
    }
}
