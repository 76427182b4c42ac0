/// <summary>How the user market is sorted.</summary>
public enum AuctionOrder
{
    None,
    DisplayNoAsc,
    DisplayNoDesc,
    CategoryAsc,
    CategoryDesc,
    ItemNoAsc,
    ItemNoDesc,
    PriceAsc,
    PriceDesc,
    UnitPriceAsc,
    UnitPriceDesc,
}
