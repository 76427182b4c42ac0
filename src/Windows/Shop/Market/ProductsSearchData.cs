using static ItemElement;

/// <summary>Filters for a search on the market. Those that are not set find everything.</summary>
public sealed class ProductsSearchData
{
    public AuctionOrder auctionOrder;
    public List<NewItemKind>? itemKindList;
    public NewItemSubKind itemSubKind;

    /// <summary>IDs of the items to find. An empty list finds nothing, null finds all.</summary>
    public List<int>? itemNoList;
}
