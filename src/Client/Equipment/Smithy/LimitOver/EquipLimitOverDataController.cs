using System.Collections;
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>What can be brought past its last level, what with, and the doing of it.</summary>
public sealed class EquipLimitOverDataController() : GrowthDataController(InventoryDataController.Everywhere)
{
    /// <summary>Only what is worn, or counts in a case. Some of it may have to be awakened first.</summary>
    public override List<Bag> GetTargetItemList(InventoryType type) => Search(type, item => item.limitOverData.isEnableLimitOver
        && item.limitOverData.limitOverLevel < item.tables.itemLimitOverLevelData.GetMaxLv(item, SceneManager.serverTimeManager.EmulationTime)
        && EquipChecker.IsUsedEquip(item.itemUniqueNo) && item.itemElement is { isWeapon: true } or { isArmor: true });

    public List<Bag> GetMaterialItemList(InventoryType type) => Search(type, item => EquipLimitOverUtil.CheckUpgradeMaterial(item, EquipChecker));

    /// <summary>
    /// Feeds an item with so many of several piles. Calls back with the answer, or none, and with what became of the item,
    /// which stays empty when it was refused.
    /// </summary>
    public IEnumerator StartLimitOver(Action<ItemLimitOverBuildUpResponsePacket?, Bag>? result, Bag target, List<long> materialUids, List<int> materialCounts)
    {
        ItemLimitOverBuildUpResponsePacket? reply = null;
        Bag grown = default;
        yield return CommonApi.LimitOverBuildupItemStart(answer => reply = answer, target.itemUniqueNo,
            [.. materialUids.Zip(materialCounts, (uid, count) => new AmountStackInfo(uid, count))]);
        // Without an answer nobody knows whether it happened.
        if (reply is null or { result: GAMEAPIRESULT_OK })
            yield return Refresh(item => grown = item, target);
        result?.Invoke(reply, grown);
    }
}
