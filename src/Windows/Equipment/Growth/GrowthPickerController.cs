using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the items that can be improved in one way, such as refining. Windows that it opens share the fetched data.</summary>
public abstract class GrowthPickerController<T> : GrowthTargetSelectController where T : IGrowthData, new()
{
    /// <summary>The player's items.</summary>
    protected T dataController { get; } = new();

    protected override InventoryType[] inventories => dataController.InventoryController.inventories;

    protected override IEnumerator Load(Action<ConsumableEquipChecker> checker)
    {
        checker(dataController.InventoryController.EquipChecker);
        yield return dataController.Initialize();
    }

    protected override List<Bag> GetTargets(InventoryType type) => dataController.GetTargetItemList(type);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        dataController.Dispose();
    }
}
