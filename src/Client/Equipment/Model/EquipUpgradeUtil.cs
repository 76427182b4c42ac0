using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>The rules of upgrades, as the server applies them.</summary>
public static partial class EquipUpgradeUtil
{
    /// <summary>What one piece of a material gives. It gives more to an item of its own kind, most to its equal.</summary>
    public static long CalculateUpgradeExp(Bag material, ItemElement? target = null)
    {
        if (material.itemElement is not { } item)
            return 0;
        var exp = item.upgExp;
        if (target?.itemNo == item.itemNo)
            exp = (long)MathF.Floor(exp * 1.5f);
        else if (target is not null && (target.itemKind, target.itemsubKind) == (item.itemKind, item.itemsubKind))
            exp = (long)MathF.Floor(exp * 1.25f);
        if (!item.isWeapon && !item.isArmor || material.upgrade_count < 1)
            return exp;
        return exp + ((LevelsOf(item).Find(material.upgrade_count)?.exp ?? 0) + material.exp) / 3;
    }

    /// <summary>How much more experience each level needs after an item was awakened.</summary>
    public static double GetRateOfRequiredExp(int arousalCount)
    {
        var constants = GlobalResources.instance.constData;
        return arousalCount < 1 ? 1 : 1 + constants.GetValue("EquipUpgradeArousalRate", 0.1f) * Math.Min(arousalCount, constants.GetValue("EquipUpgradeArousalCount", 90));
    }

    internal static ItemLevelData LevelsOf(ItemElement item) =>
        item.itemsubKind == ItemElement.NewItemSubKind.FEATURE_RING && GlobalResources.instance.constData.GetValue("EnableSplitItemLevelData", false)
            ? GlobalResources.instance.itemLevelFeatureRingData
            : GlobalResources.instance.itemLevelData;
}
