using System.Collections;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lets a piece of equipment grow up. It stays the same thing, and on whoever wears it.</summary>
public sealed partial class EvolutionRecipeSelectController : EvolutionWindowController
{
    EquipEvolutionDataObject _evolutionData = null!;
    EquipEvolutionContentView _contentView = null!;

    protected override string pagePath => "GELM/Blacksmith/Evolution/EquipEvolutionContentView";

    protected override StringTable.TableData headerText => EquipEvolutionMainUI18;
    protected override StringTable.TableData buttonText => UpgradeUISelectUI3;
    protected override StringTable.TableData mishapText => EquipEvolutionResultFailUI3;

    protected override bool losesSlots => LosesSlots(_targetItem, product);

    static ConstData Constants => GlobalResources.instance.constData;

    /// <inheritdoc cref="EvolutionWindowController.Create{T}"/>
    public static EvolutionRecipeSelectController Create(Action<bool> onClose, Bag item, EquipEvolutionDataObject data, FrameWindowNavigation? navigation)
    {
        var window = Create<EvolutionRecipeSelectController>(onClose, item, data, navigation);
        window._evolutionData = data;
        return window;
    }

    /// <summary>Whether something in its slots keeps a thing from becoming another.</summary>
    internal static bool LosesSlots(Bag item, ItemElement? product) =>
        item.itemElement?.slot_cap > product?.slot_cap && Array.Exists(item.slot_item_no ?? [], no => no > 0);

    public override void OnStartContent(CategoryInfo info)
    {
        _contentView = (EquipEvolutionContentView)info.contentView!;
        _contentView.secureEvolutionButtonText.Value = Text(EquipEvolutionMainUI8);
        _contentView.secureEvolutionButton.OnClick.Add(() => Run(OnSecureEvolutionButtonTask));
        base.OnStartContent(info);
        StartTask(UpdateBonusTime());
    }

    protected override void UpdateRecipeDetailView(ClientRecipesElement recipe)
    {
        base.UpdateRecipeDetailView(recipe);
        _contentView.UpdateEnableButton(canEvolve, _evolutionData.CheckHaveSecureItem(recipe), recipe.createProductInfos[0].probability);
        ShowWarnings();
    }

    protected override YesNoDialog Ask(Action<bool> answer) => YesNoDialog.Create(answer, Text(EquipEvolutionConfirmUI1),
        string.Join('\n', [Text(EquipEvolutionConfirmUI2), .. GetNotes()]), DialogBase.BackgroundType.Tint);

    protected override IEnumerator StartEvolution(Action<CreationResponsePacket> result, List<Bag>? secureItems)
    {
        yield return EquipEvolutionDataObject.StartEvolution(result, secureItems, _evolutionSetting!);
    }

    protected override OkDialogWithItem TellSuccess() => OkDialogWithItem.Create(null, Text(EquipEvolutionResultSuccessUI1),
        StringTable.GetStringTable(EquipEvolutionResultSuccessUI2, _targetItem.itemElement?.fullName));
}
