using System.Collections;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the equipment on whose slots a thing of the bag can be used, wherever it lies.</summary>
public abstract class SlotTargetController : GrowthTargetSelectController
{
    Action<bool> result = null!;
    InventoryDataController places = null!;

    public override string frameTitle => StringTable.GetStringTable(commandText);

    /// <summary>What is used.</summary>
    protected Bag useItem { get; private set; }

    // Places without anything fitting are left out.
    protected override InventoryType[] inventories => [.. places.inventories.Where(type => GetTargets(type).Count > 0)];

    /// <summary>The equipment among some items for which it is made.</summary>
    protected abstract List<Bag> Fitting(IEnumerable<Bag> items);

    /// <summary>Does it. Calls back with whether anything changed, or never when the player changed his mind.</summary>
    protected abstract IEnumerator Use(Action<bool> result, Bag equipment);

    /// <summary>Looks through all places, and waits until the player has chosen. Calls back with whether anything changed, if so.</summary>
    protected static IEnumerator Open<T>(Action<bool> result, Bag useItem, StringTable.TableData none, FrameWindowNavigation? navigation)
        where T : SlotTargetController, new()
    {
        using var places = new InventoryDataController(
            InventoryType.BAG, InventoryType.COMMON_CASE, InventoryType.COMMON_CASE_CRY, InventoryType.COMMON_CASE_ELE, InventoryType.COMMON_CASE_BADST_RES);
        yield return CommonUtilBase.WhileConnecting(places.Initialize());
        var window = Create<T>(navigation);
        window.result = result;
        window.useItem = useItem;
        window.places = places;
        if (window.inventories.Length == 0)
        {
            window.Object.Destroy();
            yield return OkDialog.Tell(ItemDetailUI46, none);
        }
        else
            yield return Until.Gone(window);
    }

    protected override IEnumerator Load(Action<ConsumableEquipChecker> checker)
    {
        checker(places.EquipChecker);
        yield break;
    }

    protected override List<Bag> GetTargets(InventoryType type) => Fitting(places.ItemList(type) ?? []);

    protected override IEnumerator Improve(Action<bool> isListOld, Bag item)
    {
        bool? isChanged = null;
        yield return Use(changed => isChanged = changed, item);
        if (isChanged is not { } changed)
            yield break;
        result(changed);
        isOver = true;
    }
}
