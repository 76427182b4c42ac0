/*
 * Shows one group of slots as a row; setting isSelected switches its highlight and title color and
 * tells the enclosing scroll view which row is chosen.
 */
namespace GELM.IntegrateEquip;

/// <summary>Row for a group of equipment slots, such as armour or costumes.</summary>
public sealed class EquipCategoryCell : Component
{
    [Bound] Image _selectImage = null!;
    [Bound] Color _titleColor, _selectedTitleColor;

    public EquipGroup equipGroup { get; set; }

    [field: Bound] public Image frameImage { get; } = null!;
    [field: Bound] public Image icon { get; } = null!;
    [field: Bound] public Text title { get; } = null!;
    [field: Bound] public Button button { get; } = null!;

    public bool isSelected
    {
        set
        {
            _selectImage.Object.Active = value;
            title.Color = value ? _selectedTitleColor : _titleColor;
            // A row that loses its selection leaves ChosenRow alone, so it cannot overwrite the
            // choice made by another row.
            if (value)
                Object.GetAbove<ScrollView>()?.ChosenRow = button;
        }
    }
}
