using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

// Materials for upgrades, and the price of upgrades.
public static partial class EquipUpgradeUtil
{
    /// <summary>
    /// Experience that one unit of a material gives. It is higher if the improved item has the same type, and highest if it is the same
    /// item.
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
    /// <param name="tables">Tables that contain the price factor.</param>
    public static long GetUpgradeCost(long upgExp, GlobalResources tables) => upgExp * Math.Max(tables.constData.buildupCostRate, 0) / 100;

    public static bool CheckUpgradeTarget(Bag item) => item.itemElement is { isUpgradePossibleEquipType: true } element && item.upgrade_count < element.upgMaxLv;

    public static bool CheckUpgradeMaterial(Bag item, ConsumableEquipChecker checker) => IsUpgradeMaterial(item) && !checker.CheckConsumable(item.itemUniqueNo);

    /// <summary>Whether an item can be used as a material. Does not check whether it is equipped or belongs to a saved set.</summary>
    public static bool IsUpgradeMaterial(Bag item) => item is { locked: false, itemElement.upgExp: > 0 };
}
