namespace GELM.IntegrateEquip;

public sealed class EquipSetView : Component
{
    [Bound] EquipSetSaveLoadCell _setCell = null!;
    [Bound] Text _descText = null!;

    public Text descText => _descText;

    public EquipSetSaveLoadCell AddCell()
    {
        var cell = _setCell.Object.Clone(_setCell.Object.Parent);
        cell.Active = true;
        return cell.Get<EquipSetSaveLoadCell>()!;
    }
}
