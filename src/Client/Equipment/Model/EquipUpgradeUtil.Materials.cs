using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

// Materials for upgrades, and their cost.
public static partial class EquipUpgradeUtil
{
    /// <summary>
    /// Experience that one piece of a material gives. It gives more to an item of the same type, and most to the same item.
    /// </summary>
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

    /// <summary>Price of an upgrade, which depends on the basic experience of the materials.</summary>
    /// <param name="upgExp">Total basic experience of all materials.</param>
    /// <param name="tables">Tables with the price rate.</param>
    public static long GetUpgradeCost(long upgExp, GlobalResources tables) => upgExp * Math.Max(tables.constData.buildupCostRate, 0) / 100;

    public static bool CheckUpgradeTarget(Bag item) => item.itemElement is { isUpgradePossibleEquipType: true } element && item.upgrade_count < element.upgMaxLv;

    public static bool CheckUpgradeMaterial(Bag item, ConsumableEquipChecker checker) => IsUpgradeMaterial(item) && !checker.CheckConsumable(item.itemUniqueNo);

    /// <summary>Whether an item can serve as a material, without checking whether it is worn or belongs to a saved set.</summary>
    public static bool IsUpgradeMaterial(Bag item) => item is { locked: false, itemElement.upgExp: > 0 };
}
