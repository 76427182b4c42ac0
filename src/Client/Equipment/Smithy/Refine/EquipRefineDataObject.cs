using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>Finds equipped items that can be refined now (given higher values in exchange for materials), and refines them.</summary>
public sealed class EquipRefineDataObject() : EvolutionDataObjectBase(InventoryType.BAG, InventoryType.GARAGE)
{
    public override InventoryType FirstInventory => InventoryType.BAG;

    /// <summary>Refines an item by one level. If the server does not respond, there is no callback.</summary>
    /// <param name="dest">Receives the response. If the gain is 0, the refining has failed.</param>
    /// <param name="settingData">The item and the selected materials.</param>
    public static TaskHandle StartRefine(Action<ItemRefineUpResponsePacket> dest, EquipRefineSettingData settingData) =>
        CommonApi.RefineUpItemStart(dest, settingData.targetItem.itemUniqueNo, settingData.ConsumeMaterials);

    /// <summary>Requests everything again that refining may have changed.</summary>
    public IEnumerator UpdateRefineAfter() => Reload();

    protected override bool IsTarget(Bag item) => item.refineData.isEnableRefine && EquipChecker.IsUsedEquip(item.itemUniqueNo)
        && GlobalResources.instance.ItemRefineRecipesData.Find(item.refineData.refineLevel + 1, SceneManager.serverTimeManager.EmulationTime) is { } recipe
        && EquipRefineUtil.IsGoodEnough(item, recipe);
}
