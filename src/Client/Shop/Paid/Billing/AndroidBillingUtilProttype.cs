using System.Collections;
using System.Globalization;

/// <summary>
/// Connection to the device's app store. Its methods are called by their names. It sends each response as one text to the scene object
/// whose name was passed along.
/// </summary>
public static class AndroidBillingUtilProttype
{
    // Seconds to wait for a response of the app store. The longer time is for requests that the player has to confirm there.
    const double Patience = 60, PatienceWithPlayer = 3600;

    static readonly List<GPProductInfo> gpProductInfos = [];

    /// <summary>
    /// Calls a method of the app store with three arguments: the method's name, the name of the object that receives the response, and the
    /// method's own arguments. Null if the device has no app store.
    /// </summary>
    public static Action<string, string, string[]>? component { get; set; } = StoreStandIn.Call;

    public static IEnumerator startSetup(Action<int> dst, string publicKey) => Call(answer => dst(CodeOf(answer)), "startSetup", Patience, publicKey);

    /// <summary>Requests all purchases that are paid but not yet delivered.</summary>
    public static IEnumerator queryInventoryAsync(Action<int, PurchaseObject[]> dst) => Call(answer =>
    {
        var code = CodeOf(answer);
        dst(code, code == 0 ? PurchasesIn(answer) : []);
    }, "queryInventoryAsync", Patience);

    /// <summary>
    /// Lets the player pay for a product in the app store. Calls back with the purchase, or with null if nothing was bought.
    /// </summary>
    public static IEnumerator launchPurchaseFlow(Action<int, PurchaseObject?> dst, string productId, string itemType, int requestCode, string developerPayload) =>
        Call(answer =>
        {
            var code = CodeOf(answer);
            dst(code, code == 0 ? PurchasesIn(answer).LastOrDefault() : null);
        }, "launchPurchaseFlow", PatienceWithPlayer, productId, itemType, requestCode.ToString(CultureInfo.InvariantCulture), developerPayload);

    public static IEnumerator consumeAsync(Action<int> dst, PurchaseObject purchase) =>
        Call(answer => dst(CodeOf(answer)), "consumeAsync", Patience, purchase.itemType, purchase.purchaseToken, purchase.jsonPurchaseInfo);

    /// <summary>Requests the names and prices of products from the app store.</summary>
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

    /// <summary>
    /// Sends a receipt to the web server, which checks it and credits the purchase. Calls back with the server's result code, or with null
    /// if there was no response.
    /// </summary>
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

    // Calls a method of the app store. The call fails if no response arrives in time, or if the object that receives it was destroyed.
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

    // Reads purchases from a response of the app store. They follow the result code, each with type, signature and receipt. Incomplete ones
    // are left out.
    static PurchaseObject[] PurchasesIn(string answer)
    {
        var parts = answer.Split(';', StringSplitOptions.RemoveEmptyEntries);
        return parts.Length < 2 ? [] : [.. parts[1].Split('@').Chunk(3).Where(purchase => purchase.Length == 3)
            .Select(purchase => new PurchaseObject(purchase[0], purchase[1], purchase[2]))];
    }
}
