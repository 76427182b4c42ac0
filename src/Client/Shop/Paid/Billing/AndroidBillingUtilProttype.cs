using System.Collections;
using System.Globalization;

/// <summary>
/// The way to the store. Its part of the system is called by the names of its methods and answers with one text each,
/// which it hands to an object whose name it was given.
/// </summary>
public static class AndroidBillingUtilProttype
{
    // The player may think about a purchase for as long as he likes.
    const double Patience = 60, PatienceWithPlayer = 3600;

    static readonly List<GPProductInfo> gpProductInfos = [];

    /// <summary>Takes a method, the name of the receiver, and the arguments. Without it nothing can be bought.</summary>
    public static Action<string, string, string[]>? component { get; set; } = StoreStandIn.Call;

    public static IEnumerator startSetup(Action<int> dst, string publicKey) => Call(answer => dst(CodeOf(answer)), "startSetup", Patience, publicKey);

    /// <summary>Calls back with what was paid and not consumed yet.</summary>
    public static IEnumerator queryInventoryAsync(Action<int, PurchaseObject[]> dst) => Call(answer =>
    {
        var code = CodeOf(answer);
        dst(code, code == 0 ? PurchasesIn(answer) : []);
    }, "queryInventoryAsync", Patience);

    /// <summary>Lets the player pay a product. Calls back with the purchase, or none when there was none.</summary>
    public static IEnumerator launchPurchaseFlow(Action<int, PurchaseObject?> dst, string productId, string itemType, int requestCode, string developerPayload) =>
        Call(answer =>
        {
            var code = CodeOf(answer);
            dst(code, code == 0 ? PurchasesIn(answer).LastOrDefault() : null);
        }, "launchPurchaseFlow", PatienceWithPlayer, productId, itemType, requestCode.ToString(CultureInfo.InvariantCulture), developerPayload);

    public static IEnumerator consumeAsync(Action<int> dst, PurchaseObject purchase) =>
        Call(answer => dst(CodeOf(answer)), "consumeAsync", Patience, purchase.itemType, purchase.purchaseToken, purchase.jsonPurchaseInfo);

    /// <summary>Learns names and prices of products.</summary>
    public static IEnumerator getProductInfo(params string[] productIds) => Call(answer =>
    {
        var end = answer.IndexOf(';');
        if (CodeOf(answer) != 0 || end < 0)
            return;
        HttpUtil.ReadJson(answer[(end + 1)..], products =>
        {
            foreach (var product in products.EnumerateArray())
            {
                if (GetProductInfoByList(product.Raw("productId")) is null)
                    gpProductInfos.Add(new(product.Raw("productId"), product.Raw("title"), product.Raw("price_currency_code"),
                        product.GetProperty("price_amount_micros").GetDouble() / 1_000_000));
            }
        });
    }, "queryInventorySkuAsync", Patience, productIds);

    public static GPProductInfo? GetProductInfoByList(string productId) => gpProductInfos.Find(product => product.productId == productId);

    /// <summary>Hands a receipt to the web, which checks and credits it. Calls back with its code, or none when there was no answer.</summary>
    public static IEnumerator purchase_register_googleplay_in_app_billingTask(Action<string?> dst, PurchaseObject purchase, Component owner)
    {
        string? code = null;
        var form = string.Join('&', WWWUtil.GetWebAPIRequestParamBase(), HttpUtil.FormField("signature", purchase.signature.Trim('"')),
            HttpUtil.FormField("receipt_data", purchase.jsonPurchaseInfo), HttpUtil.FormField("world_id", ServerInfo.currentServerInfo?.shopRegistNo ?? 1));
        yield return owner.StartTask(WWWUtil.WebAPIRequestTask((text, error, _) =>
        {
            if (error is null)
                HttpUtil.ReadJson(text, answer => code = answer.GetProperty("receipt_result_code").GetString());
        }, GameConstants.WebAPIHttpHost, "/purchase_register/googleplay_in_app_billing/", form));
        dst(code);
    }

    // A store that never answers, or one whose answer had nowhere to go, has failed.
    static IEnumerator Call(Action<string> dst, string method, double seconds, params string[] arguments)
    {
        var receiver = NativeStringMessageReciever.Create(method);
        receiver.Object.KeepAcrossScenes();
        component?.Invoke(method, receiver.Object.Name, arguments);
        var deadline = new RealSeconds(component is null ? 0 : seconds);
        yield return new Until(() => !receiver.Exists() || receiver.recieved || deadline.IsDone);
        var answer = receiver.Exists() && receiver.recieved ? receiver.message : "";
        if (receiver.Exists())
            receiver.Object.Destroy();
        dst(answer);
    }

    static int CodeOf(string answer) =>
        int.TryParse(answer.Split(';')[0], NumberStyles.Integer, CultureInfo.InvariantCulture, out var code) ? code : StoreStandIn.Failed;

    // Behind the code stand type, signature and receipt of each purchase; what is cut off is none.
    static PurchaseObject[] PurchasesIn(string answer)
    {
        var parts = answer.Split(';', StringSplitOptions.RemoveEmptyEntries);
        return parts.Length < 2 ? [] : [.. parts[1].Split('@').Chunk(3).Where(purchase => purchase.Length == 3)
            .Select(purchase => new PurchaseObject(purchase[0], purchase[1], purchase[2]))];
    }
}
