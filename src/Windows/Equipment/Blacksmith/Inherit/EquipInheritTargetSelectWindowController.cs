/*
 * Adds equipment inheritance to the upgrade menu and supplies the shared picker with its texts,
 * its release check and the step that follows the choice of an item. Improve opens the inheritance
 * window on the picker's own data controller and waits until it is gone, so both windows work on
 * the same loaded items.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using EquipInherit;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the equipment that can take over values from an echo (a special item).</summary>
public sealed class EquipInheritTargetSelectWindowController : GrowthPickerController<EquipInheritDataController>
{
    public override string frameTitle => StringTable.GetStringTable(EquipInheritUI2);

    protected override StringTable.TableData commandText => EquipInheritUI3;

    [ModuleInitializer]
    internal static void Register() => UpgradeUISelectMenu.Add(EquipUpgradeCommand.Inheritance, EquipInheritUI1, () => Create(null));

    public static EquipInheritTargetSelectWindowController Create(FrameWindowNavigation? navi) => Create<EquipInheritTargetSelectWindowController>(navi);

    public override void OnStartContent(CategoryInfo info)
    {
        base.OnStartContent(info);
        frameWindow.EnableHelpButton(true);
    }

    public override void OnClickHelpButton() => OkDialog.Tell(EquipInheritUI12, EquipInheritUI13);

    /// <summary>
    /// Tests only the release level, since no item is at hand here.
    /// </summary>
    protected override string? GetRefusal() => BlacksmithUtil.GetRefusal(rules => rules.equipInheritReleaseLevel, BlacksmithFunctionLimitUI4);

    protected override IEnumerator Improve(Action<bool> result, Bag item)
    {
        // The window receives result directly and calls it only with true, so leaving without an
        // exchange produces no call.
        var window = EquipInheritWindowController.Create(result, item, dataController, frameWindowNavigation);
        yield return Until.Gone(window);
    }
}
