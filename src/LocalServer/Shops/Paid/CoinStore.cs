using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using SystemExtension.GameNumber;

namespace LocalServer;

/// <summary>
/// Simulates a store that sells coins for real money, but only takes play money. It signs its receipts, and keeps each purchase until the
/// game has credited it, so that no purchase is lost if the game ends between payment and credit.
/// </summary>
public sealed class CoinStore : Feature
{
    /// <summary>Length of the hash that names a buyer.</summary>
    const int BuyerLength = 32;

    /// <summary>Number of credited purchases of an account that are kept until the game closes them.</summary>
    const int MostLeftOpen = 20;

    readonly NumberedRecords<StorePurchase> _purchases;
    readonly byte[] _key;

    public CoinStore(Server server) : base(server)
    {
        _purchases = new(server.Database, "store_purchases");
        _key = KeyOf(server.Database);
        OnAccountWeb("store/products", (_, request) => WebAnswer.Json(server.Tables.shopStoreData.values.Select(product => new
        {
            productId = product.productId, title = server.Get<ShopPages>().NameOf(product).In(request.Language),
            price_currency_code = "XXX", price_amount_micros = product.price * 1_000_000L,
        })));
        OnAccountWeb("store/offer", (account, request) => Offered(account, request) is { } product ? WebAnswer.Json(new
        {
            title = Texts.Store.In(request.Language),
            question = Texts.StoreQuestion(server.Get<ShopPages>().NameOf(product), product.price.DigitText()).In(request.Language),
        }) : WebAnswer.NotFound);
        OnAccountWeb("store/buy", (account, request) => Offered(account, request) is { } product && request["buyer"] is { Length: BuyerLength } buyer
            ? WebAnswer.Json(Show(Buy(account, product, buyer)))
            : WebAnswer.NotFound);
        OnAccountWeb("store/purchases", (account, _) => WebAnswer.Json(Of(account).Select(Show)));
        OnAccountWeb("store/consume", (account, request) =>
        {
            if (Of(account).Find(purchase => TokenOf(purchase) == request["token"]) is not { } consumed)
                return WebAnswer.NotFound;
            _purchases.Remove(consumed);
            return WebAnswer.Json(new { });
        });
    }

    /// <summary>Finds the purchase that belongs to a receipt, if this store has signed the receipt.</summary>
    public StorePurchase? Find(string receipt, string signature)
    {
        if (!CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(Sign(receipt)), Encoding.UTF8.GetBytes(signature)))
            return null;
        using var json = JsonDocument.Parse(receipt);
        return _purchases.Find(json.RootElement.GetProperty("orderId").GetInt64());
    }

    public void Save(StorePurchase purchase) => _purchases.Save(purchase);

    // A subscription cannot be bought again before it ends.
    ShopStoreElement? Offered(Account account, WebRequest request) =>
        Server.Tables.shopStoreData.Find(request["product"]) is { } product && !Server.Get<Courses>().Holds(account, product.key) ? product : null;

    // A paid purchase that was never credited is returned instead of a new one, so that nobody pays twice.
    StorePurchase Buy(Account account, ShopStoreElement product, string buyer)
    {
        var own = Of(account);
        if (own.Find(purchase => purchase.Product == product.productId && !purchase.IsCredited) is { } waiting)
            return waiting;
        // The game closes purchases as soon as they are credited. A changed client may never do so, and thousands of them would hold up the world.
        foreach (var old in own.FindAll(purchase => purchase.IsCredited).OrderBy(purchase => purchase.No).SkipLast(MostLeftOpen))
            _purchases.Remove(old);
        var bought = new StorePurchase { Account = account.No, Product = product.productId, Buyer = buyer, BoughtAt = Server.Now };
        _purchases.Add(bought);
        return bought;
    }

    // The purchase of a subscription is kept until the subscription ends.
    List<StorePurchase> Of(Account account)
    {
        var own = _purchases.All.Where(purchase => purchase.Account == account.No).ToList();
        foreach (var over in own.FindAll(purchase => purchase.IsCredited && Server.Tables.shopStoreData.Find(purchase.Product) is { isCourse: true } course
            && !Server.Get<Courses>().Holds(account, course.key)))
        {
            _purchases.Remove(over);
            own.Remove(over);
        }
        return own;
    }

    object Show(StorePurchase purchase)
    {
        var receipt = JsonSerializer.Serialize(new
        {
            orderId = purchase.No, productId = purchase.Product, purchaseToken = TokenOf(purchase), purchaseTime = purchase.BoughtAt.ToUnixTimeMilliseconds(),
            obfuscatedAccountId = purchase.Buyer, acknowledged = purchase.IsCredited,
        });
        return new
        {
            type = Server.Tables.shopStoreData.Find(purchase.Product) is { isCourse: true } ? GameConstants.ITEM_TYPE_SUBS : GameConstants.ITEM_TYPE_INAPP,
            signature = Sign(receipt),
            receipt,
        };
    }

    string TokenOf(StorePurchase purchase) => Sign($"purchase {purchase.No}");

    string Sign(string text) => Convert.ToHexStringLower(HMACSHA256.HashData(_key, Encoding.UTF8.GetBytes(text)));

    // Each server database has its own signing key, which is never sent anywhere.
    static byte[] KeyOf(Database database)
    {
        database.Run("CREATE TABLE IF NOT EXISTS store_keys (key TEXT NOT NULL)");
        if (database.Find<string>("SELECT key FROM store_keys") is not { } key)
        {
            key = RandomNumberGenerator.GetHexString(64);
            database.Run("INSERT INTO store_keys VALUES ($1)", key);
        }
        return Convert.FromHexString(key);
    }
}
