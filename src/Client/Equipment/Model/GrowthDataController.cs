using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>The own things, as the windows need them that make one of them better with others.</summary>
public abstract class GrowthDataController(params InventoryType[] inventories) : IGrowthData
{
    readonly InventoryDataController inventoryController = new(inventories);

    public InventoryDataController InventoryController => inventoryController;
    public ConsumableEquipChecker EquipChecker => inventoryController.EquipChecker;

    /// <summary>Where the things may lie that are made better.</summary>
    public InventoryType[] InventoryTypes => inventoryController.inventories;

    /// <summary>Where the things may lie that are used up for it.</summary>
    public InventoryType[] MaterialInventoryTypes => [InventoryType.BAG, InventoryType.GARAGE];

    public virtual IEnumerator Initialize() => inventoryController.Initialize();

    public void Dispose() => inventoryController.Dispose();

    public abstract List<Bag> GetTargetItemList(InventoryType type);

    protected List<Bag> Search(InventoryType type, Predicate<Bag> match) => inventoryController.Search(item => item.itemElement is not null && match(item), type) ?? [];

    /// <summary>Asks anew for what a change may have touched, and calls back with what became of the item.</summary>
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
