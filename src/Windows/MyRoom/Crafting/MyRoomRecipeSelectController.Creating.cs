/*
 * Runs the making of a recipe from the confirming question to the refreshed page. OnCreateButton
 * asks the player, lets its local Create deliver the missing materials and start the work, and
 * then picks a message from result, hasPlace and refused, which Create shares with it. Deliver
 * spreads one material over several stacks, and OfferTime takes over when no slot is free.
 */
using System.Collections;
using static DialogBase;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

// Hands in what a recipe lacks, and has it made.
public sealed partial class MyRoomRecipeSelectController
{
    IEnumerator OnCreateButton(MyRoomRecipeElement recipe)
    {
        // Held until the iterator ends, also on the early exit, so a second press cannot start
        // another task meanwhile.
        using var block = taskBlockGroup.Block();
        var (name, isMeant) = (recipe.create_item_name, false);
        var missing = GetMaterials(recipe).FindAll(material => material.rest > 0);
        yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(MyRoomUI42), missing.Count == 0
            ? GetStringTable(MyRoomUI43, name)
            : $"{GetStringTable(MyRoomUI139, name)}\n\n{string.Join('\n', missing.Select(Describe))}", BackgroundType.Tint);
        if (!isMeant)
            yield break;
        var (result, hasPlace, refused) = (GAMEAPIRESULT_OK, false, "");
        yield return CommonUtilBase.WhileConnecting(Create());
        if (hasPlace && result == GAMEAPIRESULT_OK)
            SoundManager.AddWorkSound("Sound/308_CARPENTER");
        if (refused.Length == 0 && !hasPlace)
            yield return OfferTime();
        else
            yield return OkDialog.Create(null, GetStringTable(MyRoomUI42), refused.Length > 0 ? GetStringTable(MyRoomUI51, refused)
                : GetStringTable(result == GAMEAPIRESULT_OK ? MyRoomUI44 : MyRoomUI45, name), BackgroundType.TintButton);
        // Needed after a failure too, because some materials may have been handed in before it.
        yield return CommonUtilBase.WhileConnecting(UpdateHousingInfo());
        ShowProducts();

        // What was handed in stays with the recipe, also when its making does not begin.
        IEnumerator Create()
        {
            foreach (var material in missing)
            {
                // Set beforehand because Deliver returns null without calling back when the stock
                // is too small; the loop then still sees a failure.
                result = GAMEAPIRESULT_TOO_LOW_COSTITEM;
                yield return Deliver(answer => result = answer, recipe, material);
                if (result != GAMEAPIRESULT_OK)
                {
                    refused = material.name;
                    yield break;
                }
            }
            int[] places = [];
            yield return CommonApi.GetMyRoomCreateInfo(reply => places = reply.EmptySlotIndexArray!);
            // Leaves refused empty and hasPlace false, the pair that leads to OfferTime.
            if (places.Length == 0)
                yield break;
            (hasPlace, result) = (true, GAMEAPIRESULT_FAIL);
            yield return CommonApi.CreateStartMyRoomRecipe(answer => result = answer, recipe.id, places[0]);
        }
    }

    // The shop has what makes a bench free sooner.
    IEnumerator OfferTime()
    {
        var isWanted = false;
        if (ShopNews.IsOpen)
            yield return YesNoDialog.Create(yes => isWanted = yes, GetStringTable(MyRoomUI42), GetStringTable(MyRoomUI46), GetStringTable(MyRoomUI4),
                StringTable.CloseUI1, BackgroundType.Tint);
        else
            yield return OkDialog.Tell(MyRoomUI42, MyRoomUI46);
        if (isWanted)
            yield return PaidShop.PaidShopManager.Visit(this, PaidShopCategory.Pickup);
    }

    /// <summary>Hands in exactly what is missing of a material, or nothing.</summary>
    TaskHandle? Deliver(Action<ServerApiResult> callBack, MyRoomRecipeElement recipe, RecipeInfo material)
    {
        var (rest, parts) = (material.rest, new List<MyRoomDeliveryItemInfo>());
        // TakeWhile is evaluated lazily and sees rest shrink: with 5 missing and stacks of 3 and
        // 4, the parts are 3 and 2, and no further stack is used.
        foreach (var item in items.Where(item => item.itemNo == material.itemID && item.itemCount > 0).TakeWhile(_ => rest > 0))
        {
            parts.Add(new(item.itemUniqueNo, Math.Min(item.itemCount, rest)));
            rest -= parts[^1].count;
        }
        return rest > 0 ? null : CommonApi.MyRoomDeliveryItem(callBack, recipe.id, [.. parts]);
    }
}
