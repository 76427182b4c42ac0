/*
 * Reuses the list, item data and refusal check of its base class, but sends the chosen piece to
 * EquipUpgradeUtil.EquipMultiItemRefine instead of opening the window that refines one level at a
 * time.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the equipment that can be refined several levels in a row.</summary>
public sealed class EquipMultiRefineTargetSelectController : EquipRefineTargetSelectController
{
    [ModuleInitializer]
    internal static new void Register() => UpgradeUISelectMenu.Add(EquipUpgradeCommand.MultiItemRefine, UpgradeUISelectUI9, Create);

    public static new EquipMultiRefineTargetSelectController Create() => Create<EquipMultiRefineTargetSelectController>(navi: null);

    protected override IEnumerator RefineCommand(Action<bool> result, Bag targetItem)
    {
        var isTried = false;
        yield return EquipUpgradeUtil.EquipMultiItemRefine(tried => isTried = tried, targetItem);
        // Items are reloaded before result is called, so whoever receives it finds the new state;
        // without a try the reload is skipped.
        if (isTried)
            yield return CommonUtilBase.WhileConnecting(_refineData.UpdateRefineAfter());
        result(isTried);
    }
}
