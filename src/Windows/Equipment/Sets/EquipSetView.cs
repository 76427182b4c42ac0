/*
 * Holds the description text and adds set rows by copying a template cell.
 */
namespace GELM.IntegrateEquip;

public sealed class EquipSetView : Component
{
    [Bound] EquipSetSaveLoadCell _setCell = null!;

    [field: Bound] public Text descText { get; } = null!;

    public EquipSetSaveLoadCell AddCell() => _setCell.AddCopy();
}
