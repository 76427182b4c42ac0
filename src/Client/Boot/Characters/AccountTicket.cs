using System.Collections;

/// <summary>
/// Items of the paid shop that an account needs to create another character, to get another character slot, or to delete more characters
/// than are free per day.
/// </summary>
static class AccountTicket
{
    static ConstData Constants => GlobalResources.instance.constData;

    public static int Create => Constants.chrCreateAddItemNo;
    public static int Slot => Constants.chrFrameExtensionItemNo;
    public static int Delete => Constants.chrDeleteItemNo;

    /// <summary>
    /// Lets the player buy an item, and uses it at once. Calls back with the result of using it; there is no callback if nothing was
    /// bought.
    /// </summary>
    public static IEnumerator Buy(Action<ServerApiResult> used, int itemNo)
    {
        if (GlobalResources.instance.itemData.Find(itemNo) is not { } item)
            yield break;
        WebItemDirectBuyControl.ResultParam? purchase = null;
        yield return WebItemDirectBuyControl.CreateByGameItem(result => purchase = result, ProductSituationCodeType.character_select, item, 1);
        if (purchase is not { result: WebItemDirectBuyControl.Result.Bought, datas: [var product, ..] })
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.ShopProductConsumeAtTitleStartByGameProductId(used, AccountInfo.inst, product.game_product_id, 0));
    }
}
