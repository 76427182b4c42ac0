using System.Collections;
using System.Globalization;
using Equip;
using Bag = InventoryListResponsePacket.Bag;
using static DialogBase;
using static ItemSelectInventoryListData;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM;

/// <summary>Evolves several pieces of equipment one after the other, with materials that they share.</summary>
public sealed class EquipBulkEvolutionDetailController : BulkDetailController
{
    EquipBulkEvolutionDetailData data = null!;
    EquipBulkEvolutionDetailContentView view = null!;
    ConsumableEquipChecker checker = null!;
    ItemCell evolutionItemCell = null!;
    EquipBulkEvolutionMaterialData selected = null!;

    public override string frameTitle => Text(EquipBulkEvolutionUI1);

    protected override string pagePath => EquipBulkEvolutionDetailContentView.path;

    /// <param name="evolutionData">The player's items; the caller disposes them.</param>
    /// <param name="equipSelectItemInfoList">Pieces that shall evolve. The player may change their order.</param>
    /// <param name="navi">Stack of windows on which the window opens.</param>
    public static EquipBulkEvolutionDetailController Create(
        EquipEvolutionDataObject evolutionData, List<SelectItemInfo> equipSelectItemInfoList, FrameWindowNavigation navi)
    {
        var window = Create<EquipBulkEvolutionDetailController>(navi);
        window.data = new(equipSelectItemInfoList, evolutionData);
        window.checker = evolutionData.EquipChecker;
        return window;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        view = (EquipBulkEvolutionDetailContentView)info.contentView!;
        evolutionItemCell = UIUtil.CreateUI<ItemCell>(ItemCell.path, view.recipeItemCellRoot);
        evolutionItemCell.Object.Rect.Fill();
        evolutionItemCell.Button.Interactable = false;
        view.costView.DefaultSetting();
        view.costView.SetHaveCostValue(data.haveMoney);
        view.recipeChangeButton.OnClick.Add(() => Run(RecipeSelectTask));
        view.productDetailButton.OnClick.Add(() => Run(OpenDetailWindowTask));
        view.evoSuccessItemSelectButton.OnClick.Add(() => Run(EvoSuccessItemSelectTask));
        view.submitButton.OnClick.Add(() => Run(OnBulkEvolutionButtonTask));
        view.equipList.SetButtonTexts(Text(EquipBulkUpgradeUI10), Text(EquipBulkUpgradeUI11));
        view.equipList.load = LoadCell;
        view.equipList.onSelect = OnItemCell;
        view.equipList.onMove = data.ChangePriority;
        view.equipList.Show(data.contentsList.Count);
    }

    (ItemCellDispData, bool) LoadCell(int index)
    {
        var piece = data.contentsList[index];
        return (new(piece.keyMaterialItem, checker, 0, isCloneItem: false), !piece.IsHaveMaterialItems());
    }

    void OnItemCell(int index)
    {
        selected = data.contentsList[index];
        view.descriptionText.Value = ItemDescription.GetLocalDescription(selected.keyMaterialItem).desc;
        view.descriptionScrollView.VerticalNormalizedPosition = 1;
        evolutionItemCell.SetInfo(new(EquipEvolutionDataObject.GetForm(selected.keyMaterialItem, selected.selectRecipe, selected.product!), null, 0, isCloneItem: false));
        view.recipeChangeButton.Object.Active = selected.recipeList.Count > 1;
        ShowMaterials();
        ShowChance();
        view.costView.SetCostValue(data.totalCost);
        view.submitButton.Interactable = data.isCanEvolution;
    }

    void ShowMaterials()
    {
        view.ClearMaterials();
        if (selected.losesSlots)
            view.AddMaterial(null, Text(EquipEvolutionConfirmUI10), "", isEnough: false);
        foreach (var note in selected.notes)
            view.AddMaterial(null, note, "", isEnough: false);
        foreach (var material in selected.materialInfoList)
        {
            var bar = view.AddMaterial(material.materialItemElement, RecipeUtil.GetMaterialNameText(material.createMaterialInfo, material.materialItemElement).Trim(),
                $"{material.haveCount:#,0}", material.isEnough);
            if (!material.isEnough && data.WhyNotCounted(selected, material) is { } reason)
                view.AddMaterial(null, reason, "", isEnough: false);
            if (!material.isChoise || !material.isEnough)
                continue;
            if (material.isComplete)
                bar.SetChoice(StringTable.Enumerate(material.useItemList.Select(item => item.fullName)), Text(Common_Deselection), () =>
                {
                    data.MaterialDeselect(material);
                    view.equipList.ReDisplay();
                });
            else
                bar.SetChoice(NeedText.Mark(Text(EquipBulkEvolutionUI4), isEnough: false), Text(Common_Selection), () => Run(() => MaterialSelectTask(material)));
        }
    }

    void ShowChance()
    {
        var chance = data.ChanceOf(selected);
        var isCertain = selected.selectedItems.Count > 0;
        view.probabilityText.Value = string.Create(CultureInfo.InvariantCulture, $"{Text(CreateUI30)} {(isCertain ? 100 : chance)}%");
        view.evoSuccessItemSelectObj.Active = chance < 100 && selected.charmCount > 0;
        view.evoSuccessItemTitleText.Value = StringTable.GetStringTable(EquipBulkEvolutionUI5, selected.charmCount);
        view.evoSuccessItemSelectCheckmarkImage.Object.Active = isCertain;
        view.evoSuccessItemSelectMessageText.Value = isCertain
            ? $"{selected.selectedItems[0].fullName} x {selected.selectedItems.Sum(item => item.itemCount)}" : Text(EquipBulkEvolutionUI6);
    }

    IEnumerator OnBulkEvolutionButtonTask()
    {
        var isMeant = false;
        var notes = data.contentsList.Where(piece => piece.IsHaveMaterialItems())
            .SelectMany(piece => piece.notes.Select(note => $"{piece.product?.fullName}: {note}"));
        yield return YesNoDialog.Create(yes => isMeant = yes, Text(Common_Confirm_Title), string.Join('\n', notes.Prepend(Text(EquipBulkEvolutionUI10))), BackgroundType.Tint);
        if (!isMeant)
            yield break;
        yield return DoAll(data.contentsList.Where(piece => piece.IsHaveMaterialItems()).Select(Evolve));
        List<string> lines = failure is null ? doneLines : doneLines.Count == 0 ? [failure] : [failure, "", .. doneLines];
        yield return OkDialog.Create(null, Text(Common_Result), string.Join('\n', lines), BackgroundType.TintButton);
    }

    IEnumerator Evolve(EquipBulkEvolutionMaterialData piece)
    {
        CreationResponsePacket? reply = null;
        yield return EquipEvolutionDataObject.StartEvolution(answer => reply = answer, piece.selectedItems is { Count: > 0 } charms ? charms : null,
            data.GetEvolutionPacketData(piece));
        if (reply is { result: GAMEAPIRESULT_OK, item_no: > 0 })
            EquipUpgradeTutorialTaskBase.MarkLearned(EquipUpgradeCommand.Evolution);
        if (reply is { result: GAMEAPIRESULT_OK })
            doneLines.Add($"{piece.keyMaterialItem.itemElement!.fullName}: {Text(reply.item_no != 0 ? EquipEvolutionResultSuccessUI1 : EquipEvolutionResultFailUI1)}");
        else
            failure = Text(EvolutionWindowController.ReasonOf(reply?.result ?? GAMEAPIRESULT_FAIL));
    }

    // Choices for the selected piece: its new form, the equipment that is used up, and guaranteed success.

    IEnumerator RecipeSelectTask()
    {
        var piece = selected;
        var choice = default(Bag?);
        Bag[] products = [.. piece.recipeList.Select((recipe, index) => (item: GlobalResources.instance.itemData.Find(recipe.createProductInfos[0].item_no), index))
            .Where(way => way.item is not null).Select(way => EquipEvolutionDataObject.GetForm(piece.keyMaterialItem, piece.recipeList[way.index], way.item!) with { itemUniqueNo = way.index + 1 })];
        var picker = TargetItemSelectController.Create(item => choice = item, products, Text(EquipBulkEvolutionUI7),
            new(isViewSort: false, isViewFilter: false, piece.selectRecipeIndex + 1));
        frameWindowNavigation.PushFrameWindow(picker, false);
        yield return picker;
        if (choice is not { } product)
            yield break;
        data.RecipeSelect(piece, (int)product.itemUniqueNo - 1);
        view.equipList.ReDisplay();
    }

    IEnumerator MaterialSelectTask(EquipBulkEvolutionMaterialData.MaterialInfo material)
    {
        Bag? choice = null;
        yield return MaterialSelection.Pick(item => choice = item, material.materialTargetItemList, frameWindowNavigation,
            material.createMaterialInfo.item_level, EquipBulkEvolutionUI8);
        if (choice is not { } piece)
            yield break;
        data.MaterialSelect(material, piece);
        view.equipList.ReDisplay();
    }

    IEnumerator EvoSuccessItemSelectTask()
    {
        var piece = selected;
        var charms = new List<Bag>();
        if (piece.selectedItems.Count == 0 && piece.product is { } product)
            yield return EvolutionRecipeSelectController.ChooseCharms(chosen => charms = chosen, product, piece.charmList, frameWindowNavigation, EquipBulkEvolutionUI9);
        data.EvoSuccessItemSelect(piece, charms);
        view.equipList.ReDisplay();
    }

    IEnumerator OpenDetailWindowTask()
    {
        var preview = ItemPreviewListController.Create();
        preview.UpdateContent(selected.selectRecipe, selected.keyMaterialItem, frameWindowNavigation);
        yield return Until.Gone(preview);
    }
}
