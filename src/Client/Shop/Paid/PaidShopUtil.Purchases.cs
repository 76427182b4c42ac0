using System.Collections;

public static partial class PaidShopUtil
{
    // Nothing is sent again, so that nobody pays twice. After more than this the line is lost.
    const double PurchaseTimeout = 60;

    /// <param name="dst">Gets how it went.</param>
    /// <param name="gachaId">What is drawn.</param>
    /// <param name="set">How many draws, for which price.</param>
    /// <param name="revolvingTypeCode">How it is paid: "gacha_purchase", "gacha_point_use" or "gacha_daily_free".</param>
    public static IEnumerator PurchaseExec(Action<GachaPurchaseInfo> dst, int gachaId, GachaSet set, string revolvingTypeCode)
    {
        var purchase = new GachaPurchaseInfo();
        yield return Ask((text, error) =>
        {
            if (text is null || error is not null)
                purchase.purchase_code = PurchaseCode.Fail;
            HttpUtil.ReadJson(text, purchase.SetData);
        }, "/gacha/purchase", Field("gacha_id", gachaId) + Field("set_id", set.set_id) + Field("revolving_type_code", revolvingTypeCode), PurchaseTimeout);
        dst(purchase);
    }

    /// <summary>Says why a product was not sold.</summary>
    public static string GetRefusal(ProductPurchaseInfo.PurchaseResult result) => StringTable.GetStringTable(result switch
    {
        ProductPurchaseInfo.PurchaseResult.SaleNot => StringTable.TableData.ACShopItemBuyUI15,
        ProductPurchaseInfo.PurchaseResult.PointShortage => StringTable.TableData.ACShopItemBuyUI7,
        ProductPurchaseInfo.PurchaseResult.PurchaseLimitOver => StringTable.TableData.ACShopItemBuyUI16,
        _ => StringTable.TableData.ACShopItemBuyUI9,
    });

    public static IEnumerator PurchaseExec(Action<ProductPurchaseInfo> dst, ProductData product, int number)
    {
        var purchase = new ProductPurchaseInfo();
        yield return Ask((text, error) =>
        {
            if (text is null || error is not null)
                purchase.purchase_code = PurchaseCode.Fail;
            else
                HttpUtil.ReadJson(text, purchase.SetData);
        }, "/product/purchase/", Field("product_id", product.product_id) + Field("purchase_number", number), PurchaseTimeout);
        dst(purchase);
    }
}
