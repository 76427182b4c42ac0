/*
 * Sends the requests of the player market: offering, buying, searching and withdrawing offers, and
 * listing completed sales. Each method hands a request to netManager, which passes the reply to
 * the callback, and returns the task handle of that exchange. The shorter overloads only fill in a
 * request and forward it.
 */
namespace Morvik;

// Requests about the market on which players sell items to each other.
public static partial class ServerAPI
{
    public static TaskHandle UserMarketRegistProducts(Action<UserMarketRegistProductsResponse>? callBack, UserMarketRegistProductsRequest request) =>
        netManager.ExchangePacket(callBack, request);

    /// <summary>
    /// Leaves the password null, so an offer that needs one must be bought through the overload
    /// that takes a whole request.
    /// </summary>
    public static TaskHandle UserMarketBuyProducts(Action<UserMarketBuyProductsResponse>? callBack, long productsNo, long premiumUid) =>
        UserMarketBuyProducts(callBack, new UserMarketBuyProductsRequest { productsNo = productsNo, premiumUid = premiumUid });

    public static TaskHandle UserMarketBuyProducts(Action<UserMarketBuyProductsResponse>? callBack, UserMarketBuyProductsRequest request) =>
        netManager.ExchangePacket(callBack, request);

    public static TaskHandle UserMarketRegistedList(Action<UserMarketProductsSearchResponse>? callBack, UserMarketProductsSearchRequest request) =>
        netManager.ExchangePacket(callBack, request);

    public static TaskHandle UserMarketTransactionList(Action<UserMarketTransactionRespons>? callBack, UserMarketTransactionRequest request) =>
        netManager.ExchangePacket(callBack, request);

    /// <summary>
    /// Sets only the buyer, so the item, seller and offer conditions stay 0 and match all sales.
    /// The player number must be known by then, because 0 would match all buyers too.
    /// </summary>
    public static TaskHandle UserMarketOwnBuyTransactionList(Action<UserMarketTransactionRespons>? callBack) =>
        UserMarketTransactionList(callBack, new() { buyerPlayerNo = PlayerController.inst.playerNo });

    public static TaskHandle UserMarketOwnSellTransactionList(Action<UserMarketTransactionRespons>? callBack) =>
        UserMarketTransactionList(callBack, new() { sellerPlayerNo = PlayerController.inst.playerNo });

    public static TaskHandle UserMarketUnRegistProducts(Action<UserMarketUnRegistProductsResponse>? callBack, long productsNo) =>
        netManager.ExchangePacket(callBack, new UserMarketUnRegistProductsRequest(productsNo));
}
