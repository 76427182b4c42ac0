/// <summary>A purchase as reported by the app store. Its receipt must not be changed, because the app store has signed it.</summary>
public sealed class PurchaseObject
{
    public readonly string itemType, signature, jsonPurchaseInfo;

    public PurchaseObject(string itemType, string signature, string jsonPurchaseInfo)
    {
        this.itemType = itemType;
        this.signature = signature;
        this.jsonPurchaseInfo = jsonPurchaseInfo;
        HttpUtil.ReadJson(jsonPurchaseInfo, receipt =>
        {
            productId = receipt.Raw("productId");
            purchaseToken = receipt.Raw("purchaseToken");
            obfuscatedAccountId = receipt.Raw("obfuscatedAccountId");
            acknowledged = receipt.Flag("acknowledged");
        });
    }

    public string productId { get; private set; } = "";
    public string purchaseToken { get; private set; } = "";

    /// <summary>Hash of the account that bought the product.</summary>
    public string obfuscatedAccountId { get; private set; } = "";
    public bool acknowledged { get; private set; }

    public bool isCourse => itemType == GameConstants.ITEM_TYPE_SUBS;
}
