using System.Collections;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

// What the player decides for the chosen piece.
public sealed partial class EquipBulkEvolutionDetailController
{
    IEnumerator RecipeSelectTask()
    {
        var (piece, choice) = (selected, default(Bag?));
        Bag[] products = [.. piece.recipeList.Select((recipe, index) => (item: GlobalResources.instance.itemData.Find(recipe.createProductInfos[0].item_no), index))
            .Where(way => way.item is not null).Select(way => ItemListController.CreateBagDataFromItemElement(way.index + 1, way.item!))];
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
        yield return MaterialSelection.Pick(item => choice = item, material.materialTargetItemList, frameWindowNavigation, EquipBulkEvolutionUI8);
        if (choice is not { } piece)
            yield break;
        data.MaterialSelect(material, piece);
        view.equipList.ReDisplay();
    }

    IEnumerator EvoSuccessItemSelectTask()
    {
        var (piece, charms) = (selected, new List<Bag>());
        if (piece.selectedItems.Count == 0 && piece.product is { } product)
            yield return EvolutionRecipeSelectController.ChooseCharms(chosen => charms = chosen, product, piece.charmList, frameWindowNavigation, EquipBulkEvolutionUI9);
        data.EvoSuccessItemSelect(piece, charms);
        view.equipList.ReDisplay();
    }

    IEnumerator OpenDetailWindowTask()
    {
        var preview = ItemPreviewListController.Create();
        preview.UpdateContent(selected.selectRecipe, frameWindowNavigation);
        yield return Until.Gone(preview);
    }
}
