using System.Collections;
using System.Text.Json;

/// <summary>
/// Replaces a phone's app store. No real money is paid: it asks the player "buy?", and the local server keeps the purchases as an app store
/// would.
/// </summary>
public static class StoreStandIn
{
    /// <summary>Result code for a failed request.</summary>
    public const int Failed = 6;

    const int Bought = 0, Cancelled = 1;

    /// <summary>Runs a method of the app store, and sends the response to the object with the receiver's name.</summary>
    public static void Call(string method, string receiver, string[] arguments)
    {
        GameSystem.inst.StartTask(Answer());

        IEnumerator Answer()
        {
            var answer = $"{Failed}";
            Action<string> tell = text => answer = text;
            yield return method switch
            {
                "startSetup" => Ask("products", _ => tell($"{Bought}")),
                "queryInventoryAsync" => Ask("purchases", purchases => tell(Told(purchases.EnumerateArray()))),
                "queryInventorySkuAsync" => Ask("products", products => tell($"{Bought};[{string.Join(',', products.EnumerateArray()
                    .Where(product => arguments.Contains(product.Raw("productId"))).Select(product => product.GetRawText()))}]")),
                "launchPurchaseFlow" => Sell(tell, product: arguments[0], buyer: arguments[3]),
                "consumeAsync" => Ask("consume", _ => tell($"{Bought}"), ("token", arguments[1])),
                _ => throw new ArgumentException($"The store knows no '{method}'.", nameof(method)),
            };
            Scenes.Find(receiver)?.Get<NativeStringMessageReciever>()?.recieveNativeMessage(answer);
        }
    }

    // Shows the question in front of the connection message, which covers everything else. Like a real app store, it shows its own error
    // messages.
    static IEnumerator Sell(Action<string> tell, string product, string buyer)
    {
        string? title = null, question = null;
        yield return Ask("offer", offer => (title, question) = (offer.Raw("title"), offer.Raw("question")), ("product", product));
        if (title is null || question is null)
        {
            yield return BillingUtil.ShowRequestBillingResultDialog(BillingUtil.PaymentRequestResult.failed, product);
            yield break;
        }
        var isWanted = false;
        yield return YesNoDialog.Create(yes => isWanted = yes, title, question, StringTable.YesNoUI1, StringTable.YesNoUI2, layer: CanvasManager.Layer.Alert);
        if (!isWanted)
        {
            tell($"{Cancelled}");
            yield break;
        }
        var isBought = false;
        yield return Ask("buy", purchase =>
        {
            tell(Told([purchase]));
            isBought = true;
        }, ("product", product), ("buyer", buyer));
        // Without a response it is unknown whether the purchase was paid, so an error of the web server is reported.
        if (!isBought)
            yield return BillingUtil.ShowRequestBillingResultDialog(BillingUtil.PaymentRequestResult.webServerError, product);
    }

    static string Told(IEnumerable<JsonElement> purchases) =>
        $"{Bought};{string.Join('@', purchases.Select(purchase => $"{purchase.Raw("type")}@{purchase.Raw("signature")}@{purchase.Raw("receipt")}"))}";

    static IEnumerator Ask(string what, Action<JsonElement> read, params (string name, string value)[] fields)
    {
        yield return WWWUtil.WebAPIRequestTask((text, error, _) =>
        {
            if (error is null)
                HttpUtil.ReadJson(text, read);
        }, GameConstants.WebAPIHttpHost, $"/store/{what}/",
            WWWUtil.GetWebAPIRequestParamBase() + string.Concat(fields.Select(field => "&" + HttpUtil.FormField(field.name, field.value))));
    }
}
