using System.Collections;
using Morvik;
using static ItemElement;

// Requests to the server. If it does not answer, most callbacks are not called.
public partial class UserMarketData
{
    const int itemNoMaxSearchNum = 255;

    // Seconds between two requests, when a search for many items has to be split.
    const float PauseBetweenSearches = 0.1f;

    /// <summary>Calls back with the offers of other players that match a search, in the order of the search.</summary>
    public virtual IEnumerator GetRegistedProductsList(Action<AuctionDisplayInfo[]> callBack, ProductsSearchData searchData)
    {
        IEnumerable<int[]> batches = searchData.itemNoList is { } numbers ? numbers.Chunk(itemNoMaxSearchNum) : [[]];
        List<AuctionDisplayInfo> found = [];
        foreach (var batch in batches)
        {
            UserMarketProductsSearchResponse? answer = null;
            yield return ServerAPI.UserMarketRegistedList(reply => answer = reply, RequestOf(searchData, batch, searchCount - found.Count));
            if (answer is null)
                yield break;
            found.AddRange(answer.infoS ?? []);
            if (found.Count >= searchCount)
                break;
            if (batch.Length == itemNoMaxSearchNum)
                yield return new Seconds(PauseBetweenSearches);
        }
        callBack([.. UserMarketRules.Sort(found, searchData.auctionOrder, GlobalResources.instance.itemData)]);
    }

    /// <summary>Calls back with the player's own offers, in the order in which they were made.</summary>
    public virtual IEnumerator GetOwnRegistedProductsList(Action<AuctionDisplayInfo[]> callBack)
    {
        yield return ServerAPI.UserMarketRegistedList(reply => callBack(reply.infoS ?? []), new() { onlyOwn = true, limit = searchCount });
    }

    public IEnumerator RegistProducts(Action<UserMarketRegistProductsResponse> callBack, long itemUid, int amount, long price, long premiumUid)
    {
        yield return ServerAPI.UserMarketRegistProducts(callBack, new() { itemUid = itemUid, amount = amount, price = price, premiumUid = premiumUid, password = "" });
    }

    /// <summary>Makes an offer that only players with a market pass can buy.</summary>
    public IEnumerator PremiumRegistProducts(Action<UserMarketRegistProductsResponse> callBack, long itemUid, int amount, long price)
    {
        yield return ServerAPI.UserMarketRegistProducts(callBack, new() { itemUid = itemUid, amount = amount, price = price, isPremiumBuyer = true, password = "" });
    }

    public IEnumerator UnRegistProductsTask(Action<UserMarketUnRegistProductsResponse> callBack, long productsNo)
    {
        yield return ServerAPI.UserMarketUnRegistProducts(callBack, productsNo);
    }

    public IEnumerator BuyProducts(Action<UserMarketBuyProductsResponse> callBack, long productsNo, long premiumUid)
    {
        yield return ServerAPI.UserMarketBuyProducts(callBack, new() { productsNo = productsNo, premiumUid = premiumUid, password = "" });
    }

    static UserMarketProductsSearchRequest RequestOf(ProductsSearchData search, int[] itemNos, int limit)
    {
        var request = new UserMarketProductsSearchRequest { limit = limit, order = search.auctionOrder, searchItemNos = itemNos };
        if (search.itemKindList is not { Count: > 0 } kinds)
            return request;
        var isAny = search.itemSubKind == 0;
        request.fullCategoryMin = UserMarketRules.Category(kinds.Min(), search.itemSubKind);
        request.fullCategoryMax = UserMarketRules.Category(kinds.Max(), isAny ? Enum.GetValues<NewItemSubKind>().Max() : search.itemSubKind);
        return request;
    }
}
