using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the equipment that can evolve now.</summary>
public sealed class EvolutionTargetSelectController : GrowthPickerController<EquipEvolutionDataObject>
{
    public override string frameTitle => StringTable.GetStringTable(EquipEvolutionMainUI1);

    protected override EquipUpgradeCommand command => EquipUpgradeCommand.Evolution;

    protected override StringTable.TableData commandText => UpgradeUISelectUI3;

    protected override string? emptyText => StringTable.GetStringTable(EquipEvolutionConfirmUI6);

    [ModuleInitializer]
    internal static void Register() => UpgradeUISelectMenu.Add(EquipUpgradeCommand.Evolution, UpgradeUISelectUI3, () => Create(null));

    public static EvolutionTargetSelectController Create(FrameWindowNavigation? navi) => Create<EvolutionTargetSelectController>(navi);

    protected override string? GetRefusal() => BlacksmithUtil.GetRefusal(rules => rules.equipEvolutionReleaseLevel, BlacksmithFunctionLimitUI5);

    protected override IEnumerator Improve(Action<bool> result, Bag item)
    {
        var window = EvolutionRecipeSelectController.Create(result, item, dataController, frameWindowNavigation);
        yield return Until.Gone(window);
    }
}
