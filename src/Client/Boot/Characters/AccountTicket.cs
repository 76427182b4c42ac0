using System.Collections;

/// <summary>
/// Paid services for the account: an additional character, an additional slot, or a deletion beyond the free ones of the day.
/// </summary>
static class AccountTicket
{
    static ConstData Constants => GlobalResources.instance.constData;

    public static int Create => Constants.chrCreateAddItemNo;
    public static int Slot => Constants.chrFrameExtensionItemNo;
    public static int Delete => Constants.chrDeleteItemNo;

    /// <summary>
    /// Sells an item and uses it at once. Calls back with the result of its use; there is no callback if nothing was bought.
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
