/*
 * Checks how EquipValue turns a bag item into a list of stat values and compares it with worn
 * gear. Item rows go into the shared GlobalResources tables, from which the values are computed,
 * and Dispose empties the item table after each test. Classes in the "engine" collection do not
 * run in parallel, which keeps them from disturbing each other's tables.
 */
using static EquipListResponsePacket;
using static InventoryListResponsePacket;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

[Collection("engine")]
public sealed class EquipValueTests : IDisposable
{
    public void Dispose() => GlobalResources.instance.itemData.Clear();

    [Fact]
    public void HealthAndManaOfItemGrowWithItsLevel()
    {
        GlobalResources.instance.itemData.Fill(
            new ItemElement { itemNo = 1, itemKind = ItemElement.NewItemKind.ARMOR, adjustHP = 20, upgHpUpVal = 3, adjustSP = 30, upgSpUpVal = 0.5f });
        var offered = new Bag { itemNo = 1 };
        var worn = new Bag { itemNo = 1, upgrade_count = 5, limitOverData = new() { limitOverLevel = 2 } };
        // The worn item grows by 4 steps for level 5 and 2 more for its limit break level: 20 + 6
        // * 3 = 38 and 30 + 6 * 0.5 = 33. The offered item has level 0 and keeps its plain table
        // values.
        Assert.Equal([new(ParamName_HP_Short, 20, 38), new(ParamName_SP_Short, 30, 33)], EquipValue.Compare(offered, worn));
    }

    [Fact]
    public void AwakeningAndTransferredBonusesCountInItemValue()
    {
        GlobalResources.instance.itemData.Fill(new ItemElement { itemNo = 1, itemKind = ItemElement.NewItemKind.WEAPON, adjustSTR = 3 });
        var awake = 2 * GlobalResources.instance.constData.arousalStatusUpValue;
        var worn = new Bag
        {
            itemNo = 1, arousal_count = 2,
            additional_status_array =
            [
                new() { status_type = RandomStatusType.STATUS_TYPE_STR, status_value = 5 }, new() { status_type = RandomStatusType.STATUS_TYPE_HP, status_value = 60 },
            ],
        };
        // Strength is 3 from the table plus 5 transferred plus the awakening bonus. Awakening also
        // lifts the four other attributes from zero, but not health, which stays at the
        // transferred 60.
        Assert.Equal([60, 8 + awake, awake, awake, awake, awake], EquipValue.Of(worn).Select(value => value.now));
    }

    // The character wears one ring. Each row holds the number of rings that can be worn, and the bonus that is lost by putting on a second
    // one.
    [Theory]
    [InlineData(1, 15)]
    [InlineData(2, 0)]
    public void ItemComparisonSubtractsWornItemOnlyIfAllSlotsAreFull(int places, int before)
    {
        GlobalResources.instance.itemData.Fill(
            new ItemElement { itemNo = 1, itemKind = ItemElement.NewItemKind.ARMOR, itemsubKind = ItemElement.NewItemSubKind.ACCESSORY, adjustHP = 15 });
        var list = new EquipListResponsePacket { equipAccessoryCapacity = places };
        list.inEquipItemList[(int)EquipParts.Accessory1] = 7;
        var checker = new Equip.ConsumableEquipChecker();
        // Initialize returns an enumerator, and a single step is enough to make the checker ready
        // for the comparison.
        checker.Initialize(list, []).MoveNext();
        Assert.Equal([new(ParamName_HP_Short, 15, before)], EquipValue.CompareWithWorn(new() { itemNo = 1 }, [new() { itemNo = 1, itemUniqueNo = 7 }], checker));
    }
}
