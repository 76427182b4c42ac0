using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace EquipInherit;

/// <summary>Which equipment can take over what a materia gives. The server asks this, too.</summary>
public static class EquipInheritUtil
{
    public static bool CheckUpgradeTarget(Bag target) => target.itemElement is { isMebiusFlg: true, materialGroupID: > 0 };

    public static bool CheckUpgradeMaterial(Bag material, Bag target, ConsumableEquipChecker checker) =>
        !material.locked && Fits(material, target) && !checker.CheckConsumable(material.itemUniqueNo);

    /// <summary>The same without a look at what is locked or in use.</summary>
    public static bool Fits(Bag material, Bag target) => material.itemElement is { isMateriaFlg: true } materia && target.itemElement is { } equipment
        && materia.itemLv <= equipment.itemLv && materia.IncludeMaterialGroup(equipment.materialGroupID);

    /// <summary>The price, which goes by the rank of the materia.</summary>
    public static long GetCost(ItemElement materia) => materia.itemLv * (long)materia.tables.constData.materiaOptionInheritCostRate;
}
