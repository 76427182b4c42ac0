/*
 * Lets the player choose equipment to upgrade, in one of two modes: ordinary equipment or job
 * rings. Create stores the mode, Load picks the matching data controller, and GetTargets lists
 * what that controller offers. Improve opens the upgrade window on the same data controller, so
 * the items are not fetched again, and passes its outcome back.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the equipment that can still gain levels. Job rings have a list of their own.</summary>
public sealed class EquipUpgradeTargetSelectWindowController : GrowthTargetSelectController
{
    const int RingsFromRank = 7;

    bool isFeatureRingMode;
    EquipUpgradeDataController? dataController;

    public override string frameTitle => StringTable.GetStringTable(EquipUogradeSelectUI1);

    protected override EquipUpgradeCommand command => EquipUpgradeCommand.Upgrade;

    protected override StringTable.TableData commandText => EquipUogradeItemSelectUI1;

    /// <summary>
    /// Relies on Load having created the data controller; reading it earlier would fail on null.
    /// </summary>
    protected override InventoryType[] inventories => dataController!.InventoryTypes;

    [ModuleInitializer]
    internal static void Register()
    {
        UpgradeUISelectMenu.Add(EquipUpgradeCommand.Upgrade, UpgradeUISelectUI2, () => Create(isFeatureRingMode: false, null));
        UpgradeUISelectMenu.Add(EquipUpgradeCommand.JobRingUpgrade, UpgradeUISelectUI7, () => Create(isFeatureRingMode: true, null));
    }

    public static EquipUpgradeTargetSelectWindowController Create(bool isFeatureRingMode, FrameWindowNavigation? navi)
    {
        var window = Create<EquipUpgradeTargetSelectWindowController>(navi);
        // Set after the base Create has returned, so code that runs during creation still sees
        // false. Load and GetRefusal need the final value.
        window.isFeatureRingMode = isFeatureRingMode;
        return window;
    }

    /// <summary>
    /// The negated pattern also covers null: without a job element, or at rank 6, job rings are
    /// refused, while rank 7 goes on to the general check.
    /// </summary>
    protected override string? GetRefusal() => isFeatureRingMode && PlayerController.inst.jobElement?.jobRank is not >= RingsFromRank
        ? StringTable.GetStringTable(BlacksmithFunctionLimitUI10)
        : EquipUpgradeFlows.GetUpgradeRefusal();

    protected override IEnumerator Load(Action<ConsumableEquipChecker> checker)
    {
        dataController = isFeatureRingMode ? new FeatureRingUpgradeDataController() : new EquipUpgradeDataController();
        checker(dataController.EquipChecker);
        yield return dataController.Initialize();
    }

    protected override List<Bag> GetTargets(InventoryType type) => dataController!.GetTargetItemList(type);

    protected override IEnumerator Improve(Action<bool> result, Bag item)
    {
        var window = EquipUpgradeWindowController.Create(dataController!, item, frameWindowNavigation);
        // The upgrade window reports through onClose, so result is called when it closes, not when
        // this coroutine ends.
        window.onClose += result;
        yield return Until.Gone(window);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // The controller is still null if the window is destroyed before Load has run.
        dataController?.Dispose();
    }
}
