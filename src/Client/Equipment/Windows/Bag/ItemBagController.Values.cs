/*
 * Gets the values of a bag item by comparing it with the worn equipment.
 */
using Bag = InventoryListResponsePacket.Bag;

public partial class ItemBagController
{
    protected override IEnumerable<EquipValue> ValuesOf(Bag item) => EquipValue.CompareWithWorn(item, items, equipChecker);
}
