using static InventoryListResponsePacket;
using static ItemElement;
using static SortFilterUtil;

public class SortFilterUtilTests : ItemTest
{
    const int Blade = 1, OldBlade = 2, Ore = 3, Cap = 4, Rune = 5, Gem = 6, SilentGem = 7;

    public SortFilterUtilTests()
    {
        SetItems(
            new ItemElement { itemNo = Blade, jpName = "blade", itemKind = NewItemKind.WEAPON, itemLv = 50, sellPrice = 1000, isSale = 1, equipLv = 10 },
            new ItemElement { itemNo = OldBlade, jpName = "Axe", itemKind = NewItemKind.WEAPON, itemLv = 10, sellPrice = 999_999_999_999, isSale = 1 },
            new ItemElement { itemNo = Ore, jpName = "Ore", itemKind = NewItemKind.COLLECTION, itemLv = 99 },
            new ItemElement { itemNo = Cap, jpName = "Cap", itemKind = NewItemKind.ARMOR },
            new ItemElement { itemNo = Rune, itemKind = NewItemKind.ARMOR, itemLv = 3, isRuneFlg = true },
            new ItemElement { itemNo = Gem, itemKind = NewItemKind.USE, generalValue1 = 8, script = "Passive_Only;upStr 12;upStr -5;upVit 0" },
            new ItemElement { itemNo = SilentGem, itemKind = NewItemKind.USE, generalValue1 = 8, script = "upStr 12" });
        Tables.crystalCaseStatusAdd.Fill(new CrystalCaseStatusAddElement { lv = 3, addRate = 1.5f });
        Tables.crystalCaseSoulGemStatusAddData.Fill(new CrystalCaseSoulGemStatusAddElement { itemLevel = 50, addRate = 2 });
        Tables.crystalCaseSoulGemEqLvStatusAddData.Fill(new CrystalCaseSoulGemEqLvStatusAddElement { equipLevel = 10, addRate = 0.5f });
        Tables.slotBuffData.Fill(new SlotBuffElement { slot_buff_id = 8, isOverlap = true, isReflectedCrystalCase = true });
    }

    [Theory]
    [InlineData(SortKind.OLDER, "1 2 3 4 5 6")]
    [InlineData((SortKind)77, "1 2 3 4 5 6")]
    [InlineData(SortKind.CATEGORY, "6 2 5 1 4 3")]
    [InlineData(SortKind.ALPHABET_ASC, "6 1 2 5 4 3")]
    [InlineData(SortKind.SellPrice, "1 2 5 3 4 6")]
    [InlineData(SortKind.Level_Desc, "5 4 2 3 1 6")]
    [InlineData(SortKind.Level_Asc, "6 1 3 2 4 5")]
    [InlineData(SortKind.CustomSortAsc, "6 2 5 1 4 3")]
    public void ItemListIsSortedInSelectedOrder(SortKind kind, string order)
    {
        List<Bag> items =
        [
            new() { itemUniqueNo = 1, itemNo = OldBlade, upgrade_count = 1 }, new() { itemUniqueNo = 2, itemNo = Blade, upgrade_count = 2 },
            new() { itemUniqueNo = 3, itemNo = Ore, upgrade_count = 1 }, new() { itemUniqueNo = 4, itemNo = Cap, upgrade_count = 3 },
            new() { itemUniqueNo = 5, itemNo = Blade, upgrade_count = 4 }, new() { itemUniqueNo = 6, itemNo = 99 },
        ];
        ExecSortItem(items, kind);
        Assert.Equal(order, string.Join(' ', items.Select(item => item.itemUniqueNo)));
    }

    /// <summary>
    /// Items for which the value to sort by has to be computed. Each is compared with an item that stores this value directly, and is
    /// listed after it if both are equal.
    /// </summary>
    public static TheoryData<Bag, SortKind, int> Values => new()
    {
        {
            new() { itemNo = Rune, additional_status_array = [Status(RandomStatusType.STATUS_TYPE_STR, 3), Status(RandomStatusType.STATUS_TYPE_STR, 4)] },
            SortKind.Str, 11
        },
        { new() { itemNo = Cap, additional_status_array = [Status(RandomStatusType.STATUS_TYPE_STR, 3), Status(RandomStatusType.STATUS_TYPE_VIT, 4)] }, SortKind.Str, 3 },
        { new() { itemNo = Blade, slot_item_no = [Gem, 0, SilentGem] }, SortKind.Str, 12 },
        { new() { itemNo = Blade, slot_item_no = [Gem] }, SortKind.Vit, 0 },
        { new() { itemNo = Cap, slot_item_no = [Gem] }, SortKind.Str, 0 },
    };

    [Theory]
    [MemberData(nameof(Values))]
    public void SortingIncludesRandomBonusesAndBeads(Bag item, SortKind kind, int value)
    {
        item.itemUniqueNo = 2;
        var type = kind == SortKind.Str ? RandomStatusType.STATUS_TYPE_STR : RandomStatusType.STATUS_TYPE_VIT;
        Assert.Equal(1, Math.Sign(Compare(value)));
        Assert.Equal(-1, Math.Sign(Compare(value - 1)));

        int Compare(int other)
        {
            var measure = new Bag { itemUniqueNo = 1, itemNo = Cap, additional_status_array = [Status(type, other)] };
            return SortRefComparison(kind)(ref item, ref measure);
        }
    }

    [Fact]
    public void WornItemsAreListedFirst()
    {
        var worn = new EquipListResponsePacket();
        worn.inEquipItemList[0] = 3;
        worn.avatarItemList[0] = 2;
        var checker = new Equip.ConsumableEquipChecker();
        checker.Initialize(worn).MoveNext();
        List<Bag> items = [.. Enumerable.Range(1, 3).Select(uid => new Bag { itemUniqueNo = uid, itemNo = Cap })];
        ExecSortItem(items, SortKind.CATEGORY, checker);
        Assert.Equal([3, 2, 1], items.Select(item => item.itemUniqueNo));
    }

    static AdditionalStatus_New Status(RandomStatusType type, int value) => new() { status_type = type, status_value = value };
}
