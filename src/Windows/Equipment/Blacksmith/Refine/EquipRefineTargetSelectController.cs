/*
 * Offers the pieces that EquipRefineDataObject finds refinable, and turns the player's choice into
 * a refining window. Load fills the data object, GetTargets reads the list from it, and Improve
 * checks the chosen piece before RefineCommand does the work. The one data object is shared with
 * the window that RefineCommand opens, and lives until this list is destroyed.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the equipment in use that can be refined.</summary>
public class EquipRefineTargetSelectController : GrowthTargetSelectController
{
    /// <summary>The player's items.</summary>
    protected EquipRefineDataObject _refineData { get; } = new();

    public override string frameTitle => StringTable.GetStringTable(ItemRefineUI1);

    protected override EquipUpgradeCommand command => EquipUpgradeCommand.ItemRefine;

    protected override StringTable.TableData commandText => UpgradeUISelectUI8;

    protected override string? emptyText => StringTable.GetStringTable(ItemRefineUI6);

    // Only lists items in the bag, because worn equipment is always there.
    protected override InventoryType[] inventories => [_refineData.FirstInventory];

    [ModuleInitializer]
    internal static void Register() => UpgradeUISelectMenu.Add(EquipUpgradeCommand.ItemRefine, UpgradeUISelectUI8, Create);

    public static EquipRefineTargetSelectController Create() => Create<EquipRefineTargetSelectController>(navi: null);

    protected override string? GetRefusal() => BlacksmithUtil.GetRefusal(rules => rules.itemRefineReleaseLevel, BlacksmithFunctionLimitUI11);

    protected override IEnumerator Load(Action<ConsumableEquipChecker> checker)
    {
        checker(_refineData.EquipChecker);
        yield return _refineData.Initialize();
    }

    protected override List<Bag> GetTargets(InventoryType type) => _refineData.GetCanEvoItemList(type);

    /// <summary>
    /// Sealed, so that a derived class can change RefineCommand but not skip the refusal check
    /// before it. A refused piece only gets a message, and result is not called.
    /// </summary>
    protected sealed override IEnumerator Improve(Action<bool> result, Bag item) =>
        SmithyFlows.GetRefineRefusal(item) is { } refusal ? Tell(refusal) : RefineCommand(result, item);

    protected virtual IEnumerator RefineCommand(Action<bool> result, Bag targetItem)
    {
        var window = EquipRefineRecipeSelectController.Create(result, targetItem, _refineData, frameWindowNavigation);
        // Waits until the window is gone, because it works on _refineData, which belongs to this
        // list.
        yield return Until.Gone(window);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _refineData.Dispose();
    }

    static IEnumerator Tell(string refusal)
    {
        yield return OkDialog.Create(null, "", refusal);
    }
}
