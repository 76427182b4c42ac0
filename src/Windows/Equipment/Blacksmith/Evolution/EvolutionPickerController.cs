using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the equipment that can be turned into something by one kind of work, and knows what there is for it.</summary>
public abstract class EvolutionPickerController<T> : GrowthTargetSelectController where T : EvolutionDataObjectBase, new()
{
    protected readonly T _evolutionData = new();

    protected override InventoryType[] inventories => _evolutionData.Inventories;

    protected override IEnumerator Load(Action<ConsumableEquipChecker> checker)
    {
        checker(_evolutionData.EquipChecker);
        yield return _evolutionData.Initialize();
    }

    protected override List<Bag> GetTargets(InventoryType type) => _evolutionData.GetCanEvoItemList(type);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _evolutionData.Dispose();
    }
}
