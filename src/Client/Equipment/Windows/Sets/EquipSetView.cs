/*
 * Adds cells to a list of equipment sets by cloning a bound cell under the same parent. The copy
 * is switched on explicitly, so the template itself can stay inactive.
 */
namespace GELM.IntegrateEquip;

public sealed class EquipSetView : Component
{
    [Bound] private EquipSetSaveLoadCell _setCell = null!;
    [Bound] private Text _descText = null!;

    public Text descText => _descText;

    public EquipSetSaveLoadCell AddCell()
    {
        var cell = _setCell.Object.Clone(_setCell.Object.Parent);
        cell.Active = true;
        return cell.Get<EquipSetSaveLoadCell>()!;
    }
}
