/*
 * Adds limit-over to the upgrade menu and supplies the shared picker with its texts, its release
 * check and the step that follows the choice of an item. Improve checks the chosen item itself,
 * then opens the limit-over window on the picker's own data controller and waits until it is gone.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the equipment in use that can still gain levels past its limit.</summary>
public sealed class EquipLimitOverTargetItemSelectController : GrowthPickerController<EquipLimitOverDataController>
{
    public override string frameTitle => StringTable.GetStringTable(EquipLimitOverUI1);

    protected override EquipUpgradeCommand command => EquipUpgradeCommand.LimitOver;

    protected override StringTable.TableData commandText => EquipLimitOverUI5;

    protected override string? emptyText => StringTable.GetStringTable(EquipLimitOverUI2);

    [ModuleInitializer]
    internal static void Register() => UpgradeUISelectMenu.Add(EquipUpgradeCommand.LimitOver, UpgradeUISelectUI5, () => Create(null));

    public static EquipLimitOverTargetItemSelectController Create(FrameWindowNavigation? navi) => Create<EquipLimitOverTargetItemSelectController>(navi);

    protected override string? GetRefusal() => BlacksmithUtil.GetRefusal(rules => rules.equipLimitOverReleaseLevel, BlacksmithFunctionLimitUI3);

    protected override IEnumerator Improve(Action<bool> result, Bag item)
    {
        // GetRefusal covers only the release level, so ownership and the item's own level limit
        // are tested here. After a refusal, result is not called.
        if (SmithyFlows.GetLimitOverRefusal(item) is { } refusal)
        {
            yield return OkDialog.Create(null, "", refusal);
            yield break;
        }
        var window = EquipLimitOverWindowController.Create(result, item, dataController, frameWindowNavigation);
        yield return Until.Gone(window);
    }
}
