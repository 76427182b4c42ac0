namespace GELM.IntegrateEquip;

public sealed class EquipSetView : Component
{
    [Bound] EquipSetSaveLoadCell _setCell = null!;

    [field: Bound] public Text descText { get; } = null!;

    public EquipSetSaveLoadCell AddCell()
    {
        var cell = _setCell.Object.Clone(_setCell.Object.Parent);
        cell.Active = true;
        return cell.Get<EquipSetSaveLoadCell>()!;
    }
}
