/// <summary>Searches the market for offers. A search condition that is not set matches all offers.</summary>
public sealed class UserMarketProductsSearchRequest : RequestPacket
{
    public int limit;
    public bool onlyOwn;
    public int minItemNo, maxItemNo;
    public int[]? searchItemNos = [];
    public int fullCategoryMin, fullCategoryMax;
    /// <summary>
    /// UserMarketRules.Sort orders this default by createdDate, oldest first.
    /// </summary>
    public AuctionOrder order = AuctionOrder.DisplayNoAsc;
    public int orderStartIndex;
    public bool excludePremiumBuyer, excludePasswordProduct;
    /// <summary>
    /// The upper limit starts at the largest long so that an unset price range matches all offers;
    /// 0 would exclude every offer with a positive price.
    /// </summary>
    public long minPrice, maxPrice = long.MaxValue;

    public override void Body(Codec c)
    {
        c.I32(ref limit);
        c.Bool(ref onlyOwn);
        c.I32(ref minItemNo);
        c.I32(ref maxItemNo);
        c.List8(ref searchItemNos, (c, ref no) => c.I32(ref no));
        // The category limits are int fields but travel as 16 bits. UserMarketRules.Category
        // computes kind * 1000 + sub-kind, so kind 32 with sub-kind 767 gives 32767, the largest
        // signed 16-bit value.
        c.I16(ref fullCategoryMin);
        c.I16(ref fullCategoryMax);
        c.U8(ref order);
        c.I32(ref orderStartIndex);
        c.Bool(ref excludePremiumBuyer);
        c.Bool(ref excludePasswordProduct);
        c.I64(ref minPrice);
        c.I64(ref maxPrice);
    }
}

public sealed class UserMarketProductsSearchResponse : ResponsePacket
{
    /// <summary>Whether more offers were found than the response contains.</summary>
    public bool existRepeat;
    public AuctionDisplayInfo[]? infoS = [];

    public override void Body(Codec c)
    {
        c.Bool(ref existRepeat);
        c.List32(ref infoS, (c, ref offer) => offer.Body(c));
        // The dates and then the growth data follow the whole list as two optional blocks, one
        // entry per offer in list order. Without them, the fields keep their defaults.
        if (c.More())
            c.Each(infoS, (c, ref offer) => c.LocalUnixMs(ref offer.getDate));
        if (c.More())
            c.Each(infoS, (c, ref offer) => offer.Growth(c));
    }
}
