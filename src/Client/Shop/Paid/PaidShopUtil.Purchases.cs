using System.Collections;

public static partial class PaidShopUtil
{
    // Seconds to wait for the response to a purchase. A purchase is never sent again, because the player might pay twice.
    const double PurchaseTimeout = 60;

    /// <summary>Makes a prize draw in the paid shop.</summary>
    /// <param name="dst">Receives the result.</param>
    /// <param name="gachaId">ID of the prize draw.</param>
    /// <param name="set">Number of draws, and their price.</param>
    /// <param name="revolvingTypeCode">Payment method: "gacha_purchase", "gacha_point_use" or "gacha_daily_free".</param>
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

    /// <summary>Returns a message that explains why a product could not be bought.</summary>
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
