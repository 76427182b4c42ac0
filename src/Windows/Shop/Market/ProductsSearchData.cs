using static ItemElement;

/// <summary>What somebody looks for on the market. What is not said does not matter.</summary>
public sealed class ProductsSearchData
{
    public AuctionOrder auctionOrder;
    public List<NewItemKind>? itemKindList;
    public NewItemSubKind itemSubKind;

    /// <summary>The numbers of the items that are meant; an empty list finds nothing.</summary>
    public List<int>? itemNoList;
}
