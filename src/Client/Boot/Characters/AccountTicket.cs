using System.Collections;

/// <summary>What is paid for around characters: one more of them, one more slot, a deletion beyond the daily ones.</summary>
static class AccountTicket
{
    public const string Create = "ChrCreateAddItemNo", Slot = GameConstants.CHR_FRAME_EXTENSION_ITEM_NO, Delete = GameConstants.CHR_DELETE_ITEM_NO;

    /// <summary>Sells the item that a constant names and uses it up at once. Calls back with how that went; not at all when nothing was bought.</summary>
    public static IEnumerator Buy(Action<ServerApiResult> used, string constName)
    {
        if (GlobalResources.instance.itemData.Find(GlobalResources.instance.constData.GetValue(constName, 0)) is not { } item)
            yield break;
        WebItemDirectBuyControl.ResultParam? purchase = null;
        yield return WebItemDirectBuyControl.CreateByGameItem(result => purchase = result, ProductSituationCodeType.character_select, item, 1);
        if (purchase is not { result: WebItemDirectBuyControl.Result.Bought, datas: [var product, ..] })
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.ShopProductConsumeAtTitleStartByGameProductId(used, AccountInfo.inst, product.game_product_id, 0));
    }
}
