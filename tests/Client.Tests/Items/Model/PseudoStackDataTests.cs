using static InventoryListResponsePacket;
using static ItemElement;

public class PseudoStackDataTests : ItemTest
{
    const int Sword = 1, Potion = 2, Mask = 3, Orb = 4, Ore = 5;

    public PseudoStackDataTests() => SetItems(
        new ItemElement { itemNo = Sword, itemKind = NewItemKind.WEAPON, maxStack = 1 }, new ItemElement { itemNo = Potion, itemKind = NewItemKind.USE, maxStack = 99 },
        new ItemElement { itemNo = Mask, itemKind = NewItemKind.AVATAR_ARMOR, maxStack = 1 }, new ItemElement { itemNo = Orb, itemKind = NewItemKind.USE, maxStack = 1 },
        new ItemElement { itemNo = Ore, itemKind = NewItemKind.COLLECTION, maxStack = 1 });

    public static TheoryData<Bag, bool> Items => new()
    {
        { new() { itemNo = Sword }, true },
        { new() { itemNo = Sword, locked = true }, false },
        { new() { itemNo = Sword, upgrade_count = 2 }, false },
        { new() { itemNo = Sword, itemUniqueNo = 7 }, false },
        { new() { itemNo = Potion }, false },
        { new() { itemNo = Mask, upgrade_count = 2 }, true },
        { new() { itemNo = Mask, itemUniqueNo = 7 }, false },
        { new() { itemNo = Orb, growSoulOrbData = { isGrowSoulOrb = true } }, true },
        { new() { itemNo = Orb, growSoulOrbData = { isGrowSoulOrb = true, soulOrbExp = 1 } }, false },
        { new() { itemNo = Ore }, false },
        { new() { itemNo = 99 }, false },
    };

    [Theory]
    [MemberData(nameof(Items))]
    public void OnlyUnmodifiedItemsAreStackedInList(Bag item, bool isStacked)
    {
        var worn = new EquipListResponsePacket();
        worn.inEquipItemList[0] = 7;
        var stacks = new PseudoStackData();
        NetStart(stacks.equipChecker!.Initialize(worn));
        Assert.Equal(isStacked, stacks.IsRegistable(item));
    }

    static void NetStart(System.Collections.IEnumerator steps) => new SceneObject("Test").Add<Starter>().StartTask(steps);

    sealed class Starter : Component;

    [Fact]
    public void EqualItemsInSameInventoryFormOneStack()
    {
        var stacks = new PseudoStackData(null);
        AdditionalStatus_New[] strong = [new() { status_value = 5 }];
        var first = stacks.Add(new() { itemNo = Sword, itemUniqueNo = 10 }, InventoryType.BAG);
        Assert.Equal((true, first.contents), (first.isNew, stacks.Add(new() { itemNo = Sword, itemUniqueNo = 11 }, InventoryType.BAG).contents));
        Assert.True(stacks.Add(new() { itemNo = Sword, itemUniqueNo = 10 }, InventoryType.GARAGE).isNew);
        Assert.True(stacks.Add(new() { itemNo = Sword, itemUniqueNo = 12, additional_status_array = strong }, InventoryType.BAG).isNew);

        var shown = first.contents.pseudoItem;
        Assert.Equal((10L, 2, 2, 1), (shown.itemUniqueNo, shown.itemCount, shown.itemElement!.maxStack, Tables.itemData.Find(Sword)!.maxStack));
        Assert.Null(stacks.Find(11, isNest: false));
        Assert.Equal(first.contents, stacks.Find(11, isNest: true));
        first.contents.allItemList.RemoveAt(0);
        Assert.Equal(0, first.contents.pseudoItem.itemUniqueNo);
        Assert.True(stacks.Remove(12));
        Assert.False(stacks.Remove(12));
    }
}
