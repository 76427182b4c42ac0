using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the equipment that can be melted down for a new item.</summary>
public sealed class AdvancedEvolutionTargetSelectController : GrowthPickerController<AdvancedEvolutionDataObject>
{
    public override string frameTitle => StringTable.GetStringTable(EquipEvolutionMainUI23);

    protected override StringTable.TableData commandText => UpgradeUISelectUI4;

    protected override string? emptyText => StringTable.GetStringTable(EquipEvolutionConfirmUI7);
    protected override StringTable.TableData emptyTitle => EquipEvolutionConfirmUI1;

    [ModuleInitializer]
    internal static void Register() => UpgradeUISelectMenu.Add(EquipUpgradeCommand.AdvanceEvolution, UpgradeUISelectUI4, () => Create(null));

    public static AdvancedEvolutionTargetSelectController Create(FrameWindowNavigation? navi) => Create<AdvancedEvolutionTargetSelectController>(navi);

    protected override IEnumerator Improve(Action<bool> result, Bag item)
    {
        var isInUse = dataController.EquipChecker.CheckConsumable(item.itemUniqueNo);
        if (isInUse || item.locked)
        {
            yield return OkDialog.Tell(EquipEvolutionMainUI23, isInUse ? EquipEvolutionConfirmUI8 : BagBlacksmithError15);
            yield break;
        }
        var window = AdvancedEvolutionRecipeSelectController.Create(result, item, dataController, frameWindowNavigation);
        yield return Until.Gone(window);
    }
}
