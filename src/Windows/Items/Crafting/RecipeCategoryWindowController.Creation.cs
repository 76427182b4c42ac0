using System.Collections;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// Lets the player choose the materials, and makes the product.
public partial class RecipeCategoryWindowController
{
    IEnumerator CreationTask()
    {
        if (selectedRecipe is not { } recipe || taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using var block = taskBlockGroup.Block(taskBlockKey);
        var count = contentView.countInput.nowCount;
        var isMeant = false;
        List<List<long>>? uniqueIds = null;
        yield return SelectSendItemList(chosen => uniqueIds = chosen, recipe, count);
        if (uniqueIds is null)
            yield break;
        yield return dataController.CreationCheck(yes => isMeant = yes, recipe, count);
        if (!isMeant)
            yield break;
        yield return dataController.CreationTask(_ => { }, recipe, uniqueIds);
        isUpgraded = true;
        yield return CommonUtilBase.WhileConnecting(UpdateAll());
        UpdateRecipeList(isResetScrollValue: false);
        // If no more can be made, the player goes on with another recipe, and not with the number of pieces.
        if (!contentView.createButton.Interactable)
            CanvasManager.instance.LeadTo(contentView.chosenRecipe);
    }

    IEnumerator UpdateAll()
    {
        yield return dataController.UpdateInfo();
        yield return UpdateHaveMoney();
        yield return dataController.inventory.TellChanges();
    }

    IEnumerator OpenDetailWindowTask()
    {
        if (selectedRecipe is not { } recipe || taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using var block = taskBlockGroup.Block(taskBlockKey);
        var preview = ItemPreviewListController.Create();
        preview.UpdateContent(recipe, frameWindowNavigation);
        yield return Until.Gone(preview);
    }

    /// <summary>Finds the stacks that each of several crafts uses up. Calls back with null if the player cancels.</summary>
    IEnumerator SelectSendItemList(Action<List<List<long>>?> action, ClientRecipesElement recipe, int createCount)
    {
        List<List<long>> crafts = [.. Enumerable.Range(0, createCount).Select(_ => new List<long>())];
        // Several rows of a recipe may ask for the same item, which then comes from the same stacks.
        foreach (var same in recipe.usedMaterials.Zip(materialInfos).GroupBy(row => row.First.item_no))
        {
            var info = same.First().Second;
            var needed = same.Sum(row => row.First.need_count);
            if (!info.isChoose)
            {
                TakeInTurn(crafts, info.candidateItemList, needed);
                continue;
            }
            List<Bag> candidates = [.. info.candidateItemList];
            var level = same.Max(row => row.First.item_level);
            foreach (var craft in crafts)
            {
                while (craft.Count(uid => info.candidateItemList.Exists(item => item.itemUniqueNo == uid)) < needed)
                {
                    Bag? chosen = null;
                    yield return MaterialSelectWindowController.Create(item => chosen = item, candidates, frameWindowNavigation);
                    if (chosen is not { } piece)
                    {
                        action(null);
                        yield break;
                    }
                    var isMeant = true;
                    if (EquipUpgradeUtil.GetConfirmMessageOfMaterial(piece, level) is { Length: > 0 } warning)
                        yield return YesNoDialog.Create(yes => isMeant = yes, StringTable.GetStringTable(WarehouseDepositUI14), warning);
                    if (isMeant && candidates.RemoveAll(item => item.itemUniqueNo == piece.itemUniqueNo) > 0)
                        craft.Add(piece.itemUniqueNo);
                }
            }
        }
        action(crafts);
    }

    /// <summary>Uses up one stack after the other. A stack that is used by two crafts is listed in both.</summary>
    static void TakeInTurn(List<List<long>> crafts, List<Bag> piles, int needed)
    {
        var pile = 0;
        var rest = piles.Count > 0 ? piles[0].itemCount : 0;
        foreach (var craft in crafts)
        {
            for (var missing = needed; missing > 0 && pile < piles.Count;)
            {
                var taken = Math.Min(missing, rest);
                if (taken > 0)
                    craft.Add(piles[pile].itemUniqueNo);
                missing -= taken;
                rest -= taken;
                if (rest == 0 && ++pile < piles.Count)
                    rest = piles[pile].itemCount;
            }
        }
    }
}
