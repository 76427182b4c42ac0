using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the items for one kind of work, and holds the fetched data that its windows share.</summary>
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
