/// <summary>Sort orders of the market.</summary>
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
