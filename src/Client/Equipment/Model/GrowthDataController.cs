using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>Base class for the data of windows in which an item is improved by using up others. It contains the player's items.</summary>
public abstract class GrowthDataController(params InventoryType[] inventories) : IGrowthData
{
    readonly InventoryDataController inventoryController = new(inventories);

    public InventoryDataController InventoryController => inventoryController;
    public ConsumableEquipChecker EquipChecker => inventoryController.EquipChecker;

    /// <summary>Inventories that can contain items to improve.</summary>
    public InventoryType[] InventoryTypes => inventoryController.inventories;

    /// <summary>Inventories that can contain materials.</summary>
    public InventoryType[] MaterialInventoryTypes => [InventoryType.BAG, InventoryType.GARAGE];

    public virtual IEnumerator Initialize() => inventoryController.Initialize();

    public void Dispose() => inventoryController.Dispose();

    public abstract List<Bag> GetTargetItemList(InventoryType type);

    protected List<Bag> Search(InventoryType type, Predicate<Bag> match) => inventoryController.Search(item => item.itemElement is not null && match(item), type) ?? [];

    /// <summary>Requests the changed inventories again, and calls back with the improved item.</summary>
    protected IEnumerator Refresh(Action<Bag> grown, Bag target)
    {
        yield return inventoryController.Load(MaterialInventoryTypes);
        yield return inventoryController.TellChanges();
        var loaded = inventoryController.Search(item => item.itemUniqueNo == target.itemUniqueNo);
        yield return CommonUtil.UpdateItemInfo(item =>
        {
            inventoryController.UpdateItemInfo(item);
            grown(item);
        }, loaded is [var fresh, ..] ? fresh : target);
    }
}
