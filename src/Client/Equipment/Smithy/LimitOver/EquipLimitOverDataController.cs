using System.Collections;
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>
/// Finds equipment that can be upgraded beyond its normal maximum level and the materials for it, and carries out the upgrade.
/// </summary>
public sealed class EquipLimitOverDataController() : GrowthDataController(InventoryDataController.Everywhere)
{
    /// <summary>
    /// Items that are equipped or in an equipment case and have not reached their final limit. Some of them may have to be awakened first.
    /// </summary>
    public override List<Bag> GetTargetItemList(InventoryType type) => Search(type, item => item.limitOverData.isEnableLimitOver
        && item.limitOverData.limitOverLevel < item.tables.itemLimitOverLevelData.GetMaxLv(item, SceneManager.serverTimeManager.EmulationTime)
        && EquipChecker.IsUsedEquip(item.itemUniqueNo) && item.itemElement is { isWeapon: true } or { isArmor: true });

    public List<Bag> GetMaterialItemList(InventoryType type) => Search(type, item => EquipLimitOverUtil.CheckUpgradeMaterial(item, EquipChecker));

    /// <summary>
    /// Upgrades an item beyond its normal maximum level with the given amounts of materials. The callback receives the response (null if
    /// there was none) and the upgraded item (empty if the server refused).
    /// </summary>
    public IEnumerator StartLimitOver(Action<ItemLimitOverBuildUpResponsePacket?, Bag>? result, Bag target, List<long> materialUids, List<int> materialCounts)
    {
        ItemLimitOverBuildUpResponsePacket? reply = null;
        Bag grown = default;
        yield return CommonApi.LimitOverBuildupItemStart(answer => reply = answer, target.itemUniqueNo,
            [.. materialUids.Zip(materialCounts, (uid, count) => new AmountStackInfo(uid, count))]);
        // If there is no response, it is unknown whether the upgrade has happened, so the item is requested again.
        if (reply is null or { result: GAMEAPIRESULT_OK })
            yield return Refresh(item => grown = item, target);
        result?.Invoke(reply, grown);
    }
}
