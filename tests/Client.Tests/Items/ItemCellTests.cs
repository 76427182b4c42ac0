/*
 * Checks that a list cell for an owned item shows that item's own defence values, while a cell
 * made from the table entry shows the base values.
 */
using static ItemElement;

public sealed class ItemCellTests : ItemTest
{
    const int Plate = 1;

    [Fact]
    public void ItemListShowsCurrentValuesOfUpgradedItem()
    {
        StringTable.SetStringTable(StringTable.TableData.StatusMainUI19, "DEF");
        StringTable.SetStringTable(StringTable.TableData.StatusMainUI20, "MDEF");
        SetItems(new ItemElement { itemNo = Plate, jpName = "Dawn plate", itemKind = NewItemKind.ARMOR, itemsubKind = NewItemSubKind.TOP_BODY, defToPlayer = 35, mdefToPlayer = 18 });
        // The upgraded values 44 and 22 differ from the base 35 and 18, so a cell reading the
        // wrong source is noticed.
        var worn = new InventoryListResponsePacket.Bag { itemUniqueNo = 5, itemNo = Plate, itemCount = 1, upgrade_count = 7, defToPlayer = 44, mdefToPlayer = 22 };
        Assert.Equal("DEF:44 MDEF:22", new ItemCellDispData(worn, null, 0, isCloneItem: false).values[0]);
        Assert.Equal("DEF:35 MDEF:18", new ItemCellDispData(Tables.itemData.Find(Plate)!, 0).values[0]);
    }
}
