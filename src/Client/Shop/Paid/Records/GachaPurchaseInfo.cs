/*
 * Turns the reply to a prize draw into one common form, whether it comes as JSON or as a
 * GameGachaDoResponse. Each source has its own SetData, and both store a code that
 * GetPurchaseResult translates on demand. Both also append to gacha_prize without emptying it, so
 * use a new instance for each draw.
 */
using System.Text.Json;

/// <summary>Result of making a prize draw, with the prizes that were won.</summary>
public sealed class GachaPurchaseInfo
{
    public enum PurchaseResult
    {
        /// <summary>
        /// Numbered from 1 in order of declaration, unrelated to the response's codes: "20013"
        /// becomes IpAddressBlocked, which is 10. Non stands for a missing or unknown code.
        /// </summary>
        PurchaseOk = 1, SaleNot, PointShortage, GachaTicketNot, GachaTicketShortage, FreeGachaNonExecutable, FreeGachaNot, GetProductImpossible,
        PurchaseLimitOver, IpAddressBlocked, Fail, Non,
    }

    /// <summary>
    /// Stays null until a SetData call stores a code; GetPurchaseResult then gives Non.
    /// </summary>
    public string? purchase_code;
    public int gacha_id;
    public string name = "", category = "";

    /// <summary>Number of draws that were made.</summary>
    public int revolving;
    public int coin_remaining, gacha_ticket_remaining;
    public int gacha_price, gacha_ticket_price, purchase_price, purchase_gacha_ticket;
    public string purchase_datetime = "";
    public List<GachaProductObtain> gacha_prize = [];

    /// <summary>Converts the response's code into a result. For products the same codes have other meanings.</summary>
    public PurchaseResult GetPurchaseResult() => purchase_code switch
    {
        PurchaseCode.Ok => PurchaseResult.PurchaseOk,
        "20001" => PurchaseResult.SaleNot,
        "20002" => PurchaseResult.PointShortage,
        "20003" => PurchaseResult.GachaTicketNot,
        "20004" => PurchaseResult.GachaTicketShortage,
        "20005" => PurchaseResult.FreeGachaNonExecutable,
        "20006" => PurchaseResult.FreeGachaNot,
        "20007" => PurchaseResult.GetProductImpossible,
        "20008" => PurchaseResult.PurchaseLimitOver,
        "20013" => PurchaseResult.IpAddressBlocked,
        PurchaseCode.Fail => PurchaseResult.Fail,
        _ => PurchaseResult.Non,
    };

    public void SetData(JsonElement json)
    {
        // Without a code in the JSON, the value already stored is kept.
        if (json.TryGetProperty("purchase_code", out _))
            purchase_code = json.Raw("purchase_code");
        gacha_id = json.Int("gacha_id");
        name = json.Text("name");
        category = json.Text("category");
        revolving = json.Int("revolving");
        coin_remaining = json.Int("coin_remaining");
        gacha_ticket_remaining = json.Int("gacha_ticket_remaining");
        gacha_price = json.Int("gacha_price");
        gacha_ticket_price = json.Int("gacha_ticket_price");
        purchase_price = json.Int("purchase_price");
        purchase_gacha_ticket = json.Int("purchase_gacha_ticket");
        purchase_datetime = json.Raw("purchase_datetime");
        // Each element gets its own object, in the order of the response.
        gacha_prize.AddRange(json.Array("obtain_product", product =>
        {
            var obtained = new GachaProductObtain();
            obtained.SetData(product);
            return obtained;
        }));
    }

    /// <summary>Converts the game server's result of a prize draw. Each piece becomes a separate prize.</summary>
    public void SetData(GameGachaDoResponse reply)
    {
        // Only two codes can come from this source, so the result is either PurchaseOk or Fail,
        // without a more precise reason.
        purchase_code = reply.result == ServerApiResult.GAMEAPIRESULT_OK ? PurchaseCode.Ok : PurchaseCode.Fail;
        // A null list is treated as empty.
        foreach (var gain in reply.gain_item_infoS ?? [])
        {
            // An amount of 3 adds three equal entries, an amount of 0 none.
            for (var piece = 0; piece < gain.amount; piece++)
                Add(obtained => obtained.SetData(gain));
        }
        // Pets follow after all items, so the list doesn't show the order in which they were won.
        foreach (var gain in reply.gain_pet_infoS ?? [])
        {
            for (var piece = 0; piece < gain.amount; piece++)
                Add(obtained => obtained.SetData(gain));
        }
    }

    /// <summary>
    /// The caller passes the fitting SetData overload, so items and pets share these steps.
    /// </summary>
    void Add(Action<GachaProductObtain> set)
    {
        // Created anew on each call, so that pieces of the same gain can later get different
        // attributes.
        var obtained = new GachaProductObtain();
        set(obtained);
        gacha_prize.Add(obtained);
    }
}
