using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace EquipInherit;

/// <summary>Rules for transferring the bonuses of an echo (materia) to equipment. The server uses them as well.</summary>
public static class EquipInheritUtil
{
    public static bool CheckUpgradeTarget(Bag target) => target.itemElement is { isMebiusFlg: true, materialGroupID: > 0 };

    public static bool CheckUpgradeMaterial(Bag material, Bag target, ConsumableEquipChecker checker) =>
        !material.locked && Fits(material, target) && !checker.CheckConsumable(material.itemUniqueNo);

    /// <summary>
    /// Whether the bonuses of an echo (materia) can be transferred to an item. Does not check whether the echo is locked or in use.
    /// </summary>
    public static bool Fits(Bag material, Bag target) => material.itemElement is { isMateriaFlg: true } materia && target.itemElement is { } equipment
        && materia.itemLv <= equipment.itemLv && materia.IncludeMaterialGroup(equipment.materialGroupID);

    /// <summary>Price for transferring the bonuses of an echo (materia), which depends on the echo's rank.</summary>
    public static long GetCost(ItemElement materia) => materia.itemLv * (long)materia.tables.constData.materiaOptionInheritCostRate;
}
