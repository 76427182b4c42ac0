using System.Collections;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the equipment in bag and cases on whose slots an item from the bag can be used.</summary>
public abstract class SlotTargetController : GrowthTargetSelectController
{
    Action<bool> result = null!;
    InventoryDataController places = null!;

    public override string frameTitle => StringTable.GetStringTable(commandText);

    /// <summary>The bead or tool that is used.</summary>
    protected Bag useItem { get; private set; }

    // Bag and cases without fitting equipment are left out.
    protected override InventoryType[] inventories => [.. places.inventories.Where(type => GetTargets(type).Count > 0)];

    /// <summary>Filters the equipment on which the item can be used.</summary>
    protected abstract List<Bag> Fitting(IEnumerable<Bag> items);

    /// <summary>
    /// Uses the item on the equipment. The callback receives true if anything changed; it is not called if the player declines.
    /// </summary>
    protected abstract IEnumerator Use(Action<bool> result, Bag equipment);

    /// <summary>
    /// Searches bag and cases, and waits until the player has chosen. The callback receives true if anything changed; it is not called if
    /// the player goes back.
    /// </summary>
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
