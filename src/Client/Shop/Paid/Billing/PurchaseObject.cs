/// <summary>A purchase as the store tells of it. Its receipt goes to the web byte for byte, since the store has signed it so.</summary>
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

    /// <summary>Who bought it: a digest of the account.</summary>
    public string obfuscatedAccountId { get; private set; } = "";
    public bool acknowledged { get; private set; }

    public bool isCourse => itemType == GameConstants.ITEM_TYPE_SUBS;
}
