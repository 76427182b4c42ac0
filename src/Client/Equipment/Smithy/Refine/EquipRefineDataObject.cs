using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>What the own character wears and can have refined now.</summary>
public sealed class EquipRefineDataObject() : EvolutionDataObjectBase(InventoryType.BAG, InventoryType.GARAGE)
{
    public override InventoryType FirstInventory => InventoryType.BAG;

    /// <summary>Refines an item by one level. Without an answer there is no call.</summary>
    /// <param name="dest">Takes the answer; without a gain the work came to nothing.</param>
    /// <param name="settingData">The item and what was chosen for it.</param>
    public static TaskHandle StartRefine(Action<ItemRefineUpResponsePacket> dest, EquipRefineSettingData settingData) =>
        CommonApi.RefineUpItemStart(dest, settingData.targetItem.itemUniqueNo, settingData.ConsumeMaterials);

    /// <summary>Asks anew for what a refining may have touched.</summary>
    public IEnumerator UpdateRefineAfter() => Reload();

    protected override bool IsTarget(Bag item) => item.refineData.isEnableRefine && EquipChecker.IsUsedEquip(item.itemUniqueNo)
        && GlobalResources.instance.ItemRefineRecipesData.Find(item.refineData.refineLevel + 1, SceneManager.serverTimeManager.EmulationTime) is { } recipe
        && EquipRefineUtil.IsGoodEnough(item, recipe);
}
