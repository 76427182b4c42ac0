/*
 * Connects the offer list with the basket page and sends purchases to the server. CreateGoodsList
 * puts the list controller on the page's recipe view and ties changes of the list to the detail
 * display. TakeTask buys one basket entry in one or more requests and reports each through tell.
 * RefusalOf chooses the text that explains a failed result.
 */
using System.Collections;
using static BasketData;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Buys the content of the basket for recycling points.</summary>
public sealed class RecyclePointTradeContentViewController : BasketContentViewController
{
    protected override Words words => new(take: RecyclePointUI23, amount: RecyclePointUI38, have: RecyclePointUI18, lacking: RecyclePointUI66,
        title: Common_Confirm_Title, question: RecyclePointUI67, result: RecyclePointUI24, thanks: RecyclePointUI68);

    protected override bool keepsChoiceWithoutDetails => false;

    protected override ItemBuyListViewController<Goods> CreateGoodsList()
    {
        var goods = Get<RecyclePointTradeContentView>()!.recipeView.Object.Add<RecyclePointTradeRecipeViewController>();
        goods.onChangeDropdown = () =>
        {
            // After filtering, the item in the details may no longer be listed. Unless the
            // selection lies in the basket, the first cell is selected instead, and the details
            // are cleared if that fails.
            if (detailViewController.isDetailOn && !basketViewController.isSelect && !goods.SelectHeadCell())
                detailViewController.ClearDisplay();
        };
        return goods;
    }

    // The request has a single byte for the count, so large numbers take several requests.
    protected override IEnumerator TakeTask(BasketItemInfo entry, Action<int, ServerApiResult> tell)
    {
        var product = ((RecyclePointTradeData.RecipeInfo)entry.goods).recycleShopElement.productID;
        var result = GAMEAPIRESULT_OK;
        // A stack of 600 is sent as 255, 255 and 90. The first failure ends the loop, and portions
        // bought before it stay reported as bought.
        for (var left = entry.stack; left > 0 && result == GAMEAPIRESULT_OK; left -= byte.MaxValue)
        {
            var count = Math.Min(left, byte.MaxValue);
            // Failure is assumed before each request. If the reply callback doesn't run, the OK of
            // the previous portion must not count for this one.
            result = GAMEAPIRESULT_FAIL;
            yield return CommonApi.RecyclePointTradeItem(reply => result = reply.result, product, count);
            tell(result == GAMEAPIRESULT_OK ? count : 0, result);
        }
    }

    protected override string RefusalOf(ServerApiResult result, ItemElement item) => result switch
    {
        GAMEAPIRESULT_TOO_MANY_AMOUNT => StringTable.GetStringTable(ShopBuyCountInputUI10),
        GAMEAPIRESULT_TOO_LOW_COSTITEM => StringTable.GetStringTable(RecyclePointUI66),
        // The offer has ended.
        GAMEAPIRESULT_INVAILD_PARAMETER => StringTable.NotPossibleAnyMore,
        _ => StringTable.GetStringTable(NoRoomText.Of(result, item) ?? RecyclePointUI49),
    };
}
