using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists what the data of one kind of work offers, and keeps that data for the windows that do it.</summary>
public abstract class GrowthPickerController<T> : GrowthTargetSelectController where T : IGrowthData, new()
{
    /// <summary>The own things.</summary>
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
