/*
 * Lets the player pick a piece from the items that EquipMultiEvolutionDataObject supplies, and
 * hands it to SmithyFlows.EvolveSeveralTimes together with that same data object, while the base
 * class runs the list and uses the overrides here.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the equipment that can go through several evolutions in a row.</summary>
public sealed class EquipMultiEvolutionSelectController : GrowthPickerController<EquipMultiEvolutionDataObject>
{
    public override string frameTitle => StringTable.GetStringTable(EquipMultiEvolutionMainUI1);

    protected override StringTable.TableData commandText => UpgradeUISelectUI3;

    protected override string? emptyText => dataController.whyNothing;
    protected override StringTable.TableData emptyTitle => EquipEvolutionConfirmUI1;
    protected override StringTable.TableData notice => EquipMultiEvolutionMainUI14;

    /// <summary>
    /// Runs when the module loads, so the button is known before a smith's menu is built. Each
    /// command can be added only once, since a second Add with the same key throws.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => UpgradeUISelectMenu.Add(EquipUpgradeCommand.MultiEvolution, EquipMultiEvolutionMainUI1, Create);

    public static EquipMultiEvolutionSelectController Create() => Create<EquipMultiEvolutionSelectController>(navi: null);

    protected override string? GetRefusal() => BlacksmithUtil.GetRefusal(rules => rules.equipEvolutionReleaseLevel, BlacksmithFunctionLimitUI5);

    protected override IEnumerator Improve(Action<bool> result, Bag item) => SmithyFlows.EvolveSeveralTimes(result, item, dataController);
}
