using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

// What items are fed with, and what that costs.
public static partial class EquipUpgradeUtil
{
    /// <summary>What one piece of a material gives. It gives more to an item of its own kind, most to its equal.</summary>
    public static long CalculateUpgradeExp(Bag material, ItemElement? target = null)
    {
        if (material.itemElement is not { } item)
            return 0;
        long exp = item.upgExp;
        if (target?.itemNo == item.itemNo)
            exp = (long)MathF.Floor(exp * 1.5f);
        else if (target is not null && (target.itemKind, target.itemsubKind) == (item.itemKind, item.itemsubKind))
            exp = (long)MathF.Floor(exp * 1.25f);
        if (!item.isWeapon && !item.isArmor || material.upgrade_count < 1)
            return exp;
        return exp + ((LevelsOf(item).Find(material.upgrade_count)?.exp ?? 0) + material.exp) / 3;
    }

    /// <summary>The price of feeding, which goes by what the materials are worth to anything.</summary>
    /// <param name="upgExp">The worth of all of them.</param>
    /// <param name="tables">The tables.</param>
    public static long GetUpgradeCost(long upgExp, GlobalResources tables) => upgExp * Math.Max(tables.constData.buildupCostRate, 0) / 100;

    public static bool CheckUpgradeTarget(Bag item) => item.itemElement is { isUpgradePossibleEquipType: true } element && item.upgrade_count < element.upgMaxLv;

    public static bool CheckUpgradeMaterial(Bag item, ConsumableEquipChecker checker) => IsUpgradeMaterial(item) && !checker.CheckConsumable(item.itemUniqueNo);

    /// <summary>The same without a look at what is worn or kept in sets.</summary>
    public static bool IsUpgradeMaterial(Bag item) => item is { locked: false, itemElement.upgExp: > 0 };
}
