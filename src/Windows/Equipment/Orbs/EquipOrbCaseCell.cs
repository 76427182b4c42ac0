/*
 * Draws one row of the case list: its slot number, and either the item display or a text for a
 * slot whose item number is negative.
 */
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

/// <summary>Numbered slot in a case for soul orbs.</summary>
public sealed class EquipOrbCaseCell : ItemCell
{
    [field: Bound] public Text slotNo { get; } = null!;
    [field: Bound] public SceneObject itemCell { get; } = null!;
    [field: Bound] public Text nonAttachText { get; } = null!;

    public override void SetInfo(ItemCellDispData data, Bag item, InfoType infoType, Action<ItemCell>? buttonAction = null)
    {
        base.SetInfo(data, item, infoType, buttonAction);
        // Places numbers slot 0 as -1 and slot 4 as -5, which are shown as 1 and 5.
        slotNo.Value = $"{Math.Abs(item.dummySortId)}";
        itemCell.Active = item.itemUniqueNo >= 0;
        nonAttachText.Object.Active = !itemCell.Active;
        nonAttachText.Value = StringTable.GetStringTable(IntegrateEquipUI27);
    }
}
