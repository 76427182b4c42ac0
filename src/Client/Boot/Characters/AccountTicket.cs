using System.Collections;

/// <summary>What is paid for around characters: one more of them, one more slot, a deletion beyond the daily ones.</summary>
static class AccountTicket
{
    static ConstData Constants => GlobalResources.instance.constData;

    public static int Create => Constants.chrCreateAddItemNo;
    public static int Slot => Constants.chrFrameExtensionItemNo;
    public static int Delete => Constants.chrDeleteItemNo;

    /// <summary>Sells an item and uses it up at once. Calls back with how that went; not at all when nothing was bought.</summary>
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
