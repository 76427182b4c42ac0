/*
 * Checks how EquipBulkUpgradeDetailData shares a heap of materials among several swords. Plan
 * builds the swords and materials from short texts, and the theory compares the resulting shares
 * and levels as text too. The limits on experience and piles are constants, so they are set before
 * the plan is made. The second test then moves items and materials and expects the shares to be
 * worked out again.
 */
using System.Globalization;
using static ItemElement;
using static ItemSelectInventoryListData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>Several items are upgraded at once, and share the materials in the bag.</summary>
public sealed class BulkPlanTests : ItemTest
{
    const int Sword = 1, Thread = 2, Skein = 3, Ball = 4;

    /// <summary>
    /// The plan keeps these lists and reorders them, so a change of priority shows in _targets as
    /// well.
    /// </summary>
    readonly List<SelectItemInfo> _targets = [], _materials = [];

    public BulkPlanTests()
    {
        SetItems(
            new() { itemNo = Sword, itemKind = NewItemKind.WEAPON, itemsubKind = NewItemSubKind.SWORD, upgMaxLv = 3, upgExp = 7 },
            new() { itemNo = Thread, itemKind = NewItemKind.COLLECTION, upgExp = 100, maxStack = 99 },
            new() { itemNo = Skein, itemKind = NewItemKind.COLLECTION, upgExp = 300, maxStack = 99 },
            new() { itemNo = Ball, itemKind = NewItemKind.COLLECTION, upgExp = 600, maxStack = 1 });
        // The table holds running totals: level 3 stands at 1000, not at 600 above level 2.
        Tables.itemLevelData.Fill(new ItemLevelElement { level = 1 }, new() { level = 2, exp = 400 }, new() { level = 3, exp = 1000 });
    }

    // Each sword needs 1,000 experience for all its levels: 400 for the first level, and 600 for the second.
    [Theory]
    [InlineData("2x30", "2x10|2x10", "3+0 3+0")]
    [InlineData("3x5", "3x4|3x1", "3+0 1+300")]
    [InlineData("3x4 2x5", "3x4|2x5", "3+0 2+100")]
    [InlineData("4x1", "4x1|", "2+200 1+0")]
    [InlineData("3x9", "3x1|3x1", "1+300 1+300", 500)]
    [InlineData("4x1", "|", "1+0 1+0", 500)]
    [InlineData("2x1 2x1 2x1 2x1 2x1", "2x1 2x1|2x1 2x1", "1+200 1+200", 9999, 2)]
    public void BulkUpgradeSharesMaterialsInOrderOfItems(string heap, string shares, string grown, long mostExp = 9999, int mostPiles = 99)
    {
        // Piles are not split finer than one item, so a sword may get too much: 3 skeins give 900,
        // so it takes a fourth. With a limit of 500 a second skein would make 600, so each sword
        // gets one, and a ball of 600 fits nowhere. With a limit of two piles, the fifth thread
        // stays unused.
        SetConstants(["BuildupMaxExperience", $"{mostExp}"], ["BuildupMaxSendItem", $"{mostPiles}"]);
        var plan = Plan(2, heap);
        Assert.Equal(shares, string.Join('|',
            plan.upgradeSetList.Select(set => string.Join(' ', set.materialContentsList.Select(part => $"{part.item.itemNo}x{part.item.itemCount}")))));
        Assert.Equal(grown, string.Join(' ', plan.upgradeSetList.Select(set => $"{set.upgradeExpectedExpInfo.currentLv}+{set.upgradeExpectedExpInfo.currentExp}")));
    }

    [Fact]
    public void ChangingOrderInBulkUpgradeRedistributesMaterials()
    {
        SetConstants(["BuildupCostRate", "50"]);
        var plan = Plan(2, "3x1 2x2");
        // One skein and two threads give 300 + 200 = 500 experience, and a rate of 50 makes that
        // cost 250. The first sword can take it all, so the second gets none.
        Assert.Equal(250, plan.totalCost);
        Assert.Equal([500, 0], plan.upgradeSetList.Select(set => set.expAmount));
        plan.ChangePriorityItemList(EquipBulkUpgradeItemType.Equip, 1, 0);
        Assert.Equal([2L, 1], plan.upgradeSetList.Select(set => set.upgradeItem.itemUniqueNo));
        Assert.Equal((2L, 500), (_targets[0].item.itemUniqueNo, plan.upgradeSetList[0].expAmount));
        plan.ChangePriorityItemList(EquipBulkUpgradeItemType.Material, 1, 0);
        Assert.Equal([Thread, Skein], plan.upgradeSetList[0].materialContentsList.Select(part => part.item.itemNo));
    }

    EquipBulkUpgradeDetailData Plan(int swords, string heap)
    {
        _targets.AddRange(Enumerable.Range(1, swords)
            .Select(uid => new SelectItemInfo(InventoryType.BAG, new() { itemNo = Sword, itemUniqueNo = uid, itemCount = 1, upgrade_count = 1 })));
        // A pile reads as item number, x, amount, so "3x4" is 4 skeins. The number is one digit,
        // because the amount is read from the third character on. Unique numbers start at 100 to
        // stay clear of the swords.
        _materials.AddRange(heap.Split(' ').Select((pile, at) => new SelectItemInfo(InventoryType.BAG,
            new Bag { itemNo = pile[0] - '0', itemUniqueNo = 100 + at, itemCount = int.Parse(pile[2..], CultureInfo.InvariantCulture) })));
        return new(_targets, _materials, haveMoney: 0);
    }
}
