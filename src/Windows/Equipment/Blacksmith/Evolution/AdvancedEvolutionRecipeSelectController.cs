using System.Collections;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Melts a piece of equipment down for a new item.</summary>
public sealed class AdvancedEvolutionRecipeSelectController : EvolutionWindowController
{
    protected override EquipUpgradeCommand command => EquipUpgradeCommand.AdvanceEvolution;

    protected override string pagePath => "GELM/Blacksmith/Evolution/AdvancedEvolutionContentView";

    protected override StringTable.TableData headerText => EquipEvolutionMainUI24;
    protected override StringTable.TableData buttonText => UpgradeUISelectUI4;
    protected override StringTable.TableData mishapText => EquipEvolutionResultFailUI4;

    protected override bool losesSlots => Array.Exists(_targetItem.slot_item_no ?? [], no => no > 0);

    /// <inheritdoc cref="EvolutionWindowController.Create{T}"/>
    public static AdvancedEvolutionRecipeSelectController Create(Action<bool> onClose, Bag item, AdvancedEvolutionDataObject data, FrameWindowNavigation navigation) =>
        Create<AdvancedEvolutionRecipeSelectController>(onClose, item, data, navigation);

    protected override YesNoDialog Ask(Action<bool> answer, bool isCertain) =>
        YesNoDialog.Create(answer, Text(CreateUI13), string.Join('\n', [Text(CreateUI52), .. GetNotes()]), DialogBase.BackgroundType.Tint).ForGood();

    protected override IEnumerator StartEvolution(Action<CreationResponsePacket> result, List<Bag>? secureItems)
    {
        yield return AdvancedEvolutionDataObject.StartEvolution(result, _evolutionSetting!);
    }

    protected override OkDialogWithItem TellSuccess() => OkDialogWithItem.Create(null, Text(CreateUI25), StringTable.GetStringTable(CreateUI26, product!.fullName));
}
