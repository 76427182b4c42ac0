/*
 * Fits the basket page to a shop that sells for gold. It supplies the texts, the list of goods,
 * the request for one entry and the wording of refusals, while the base class decides when they
 * are used. StepTab relies on goodsViewController being the list that CreateGoodsList makes, since
 * it casts to that type.
 */
using System.Collections;
using static BasketData;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Buys the content of the basket for gold.</summary>
public sealed class ItemBuyContentViewController : BasketContentViewController
{
    protected override Words words => new(take: ShopBuyCountInputUI3, amount: ShopBuyCountInputUI2, have: ShopMainBuyUI2, lacking: ShopBuyCountInputUI9,
        title: StreetStallBuyConfirmUI4, question: BuybackShopUI6, result: ShopMainBuyUI4, thanks: ShopBuyCountInputUI6);

    public override bool StepTab(int step) => ((ItemBuyCategoryRecipeViewController)goodsViewController).StepCategory(step);

    protected override ItemBuyListViewController<Goods> CreateGoodsList()
    {
        var goods = Get<ItemBuyContentView>()!.categoryRecipeView.Object.Add<ItemBuyCategoryRecipeViewController>();
        // A change of kind leaves no row chosen. With the details open, the head item is chosen at
        // once so that they match the new list; with the details closed, nothing is.
        goods.onCategoryIcon = () =>
        {
            if (detailViewController.isDetailOn)
                goods.SelectHeadCell();
        };
        return goods;
    }

    protected override IEnumerator TakeTask(BasketItemInfo entry, Action<int, ServerApiResult> tell)
    {
        // An entry is bought whole or not at all: for a stack of 5, tell gets 5 on success and
        // otherwise 0, along with the result.
        yield return CommonApi.BuyItemStart(result => tell(result == GAMEAPIRESULT_OK ? entry.stack : 0, result), entry.goods.itemElement.itemNo, entry.stack);
    }

    /// <summary>
    /// Results not named here are first tried as a lack of room for this item, and only then get
    /// the general text.
    /// </summary>
    protected override string RefusalOf(ServerApiResult result, ItemElement item) => result switch
    {
        GAMEAPIRESULT_TOO_LOW_MONEY => StringTable.GetStringTable(ShopBuyCountInputUI9),
        GAMEAPIRESULT_TOO_MANY_AMOUNT => StringTable.GetStringTable(ShopBuyCountInputUI10),
        GAMEAPIRESULT_TOO_LOW_AMOUNT or GAMEAPIRESULT_DB_FAIL or GAMEAPIRESULT_GM_PERMISSION_ERROR => StringTable.GetStringTable(ShopBuyCountInputUI8),
        // The shop no longer sells the item, for example after the end of a seasonal offer.
        GAMEAPIRESULT_INVAILD_STATE => StringTable.NotPossibleAnyMore,
        _ => NoRoomText.Of(result, item) is { } reason ? StringTable.GetStringTable(reason) : StringTable.SystemUI1,
    };
}
