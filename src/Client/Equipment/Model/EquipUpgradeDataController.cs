using System.Collections;
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>Finds equipment that can be upgraded and the materials for it, and carries out the upgrade.</summary>
public class EquipUpgradeDataController() : GrowthDataController(InventoryDataController.Everywhere)
{
    public override List<Bag> GetTargetItemList(InventoryType type) =>
        Search(type, item => EquipUpgradeUtil.CheckUpgradeTarget(item) && item.itemElement!.itemsubKind != ItemElement.NewItemSubKind.FEATURE_RING);

    public virtual List<Bag> GetMaterialItemList(InventoryType type) =>
        Search(type, item => EquipUpgradeUtil.CheckUpgradeMaterial(item, EquipChecker) && !item.itemElement!.isFeatureRingUpgradeMaterial);

    /// <summary>
    /// Upgrades an item with the given amounts of materials. The callback receives the response (null if there was none) and the upgraded
    /// item (empty if the server refused).
    /// </summary>
    public IEnumerator StartUpgrade(Action<ItemBuildup2Respons?, Bag>? result, Bag target, List<long> materialUids, List<int> materialCounts)
    {
        ItemBuildup2Respons? reply = null;
        Bag grown = default;
        yield return CommonApi.BuildupItem2Start(answer => reply = answer, target.itemUniqueNo, [.. materialUids], [.. materialCounts]);
        // If there is no response, it is unknown whether the upgrade has happened, so the item is requested again.
        if (reply is null or { result: GAMEAPIRESULT_OK })
            yield return Refresh(item => grown = item, target);
        result?.Invoke(reply, grown);
    }

    /// <summary>
    /// Materials for a bulk upgrade: unimproved ordinary items from the bag, as many as are needed to reach the maximum level.
    /// </summary>
    public List<Bag> GetMaterialListForBulkUpgrade(Bag target)
    {
        var rest = EquipUpgradeUtil.GetExpForMax(target);
        var most = GlobalResources.instance.constData.buildupMaxSendItem;
        var materials = new List<Bag>();
        foreach (var item in GetMaterialItemList(InventoryType.BAG).Where(item => item.itemUniqueNo != target.itemUniqueNo && IsPlain(item)))
        {
            if (rest < 1 || materials.Count == most)
                break;
            materials.Add(item);
            rest -= EquipUpgradeUtil.CalculateUpgradeExp(item, target.itemElement);
        }
        return materials;
    }

    static bool IsPlain(Bag item) => item.itemElement is { isSale: not 0 } element && (element.isWeapon || element.isArmor)
        && (element.rare < 3 || element.isEnhanceStoneItem)
        && item is { upgrade_count: <= 1, exp: <= 0, arousalCount: 0, monster_type: <= 0, element: <= 0 };
}

/// <summary>Upgrades job rings, which accept only special materials.</summary>
public sealed class FeatureRingUpgradeDataController : EquipUpgradeDataController
{
    public override List<Bag> GetTargetItemList(InventoryType type) =>
        Search(type, item => EquipUpgradeUtil.CheckUpgradeTarget(item) && item.itemElement!.itemsubKind == ItemElement.NewItemSubKind.FEATURE_RING);

    public override List<Bag> GetMaterialItemList(InventoryType type) =>
        Search(type, item => EquipUpgradeUtil.CheckUpgradeMaterial(item, EquipChecker) && item.itemElement!.isFeatureRingUpgradeMaterial);
}
