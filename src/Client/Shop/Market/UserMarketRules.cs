/// <summary>What may be offered on the market, and for how much. The server asks the same with tables of its own.</summary>
public static class UserMarketRules
{
    public static long MinPrice(GlobalResources tables) => tables.constData.auctionPriceMin;

    public static long MaxPrice(GlobalResources tables) => tables.constData.auctionPriceMax;

    /// <summary>How much of each price stays on the market, in percent.</summary>
    public static long Commission(GlobalResources tables) => tables.constData.auctionBuyCommission;

    /// <summary>The most that a single piece may cost.</summary>
    public static float MostEach(ItemElement item, GlobalResources tables) => item.userMarketMaxPrice > 0 ? item.userMarketMaxPrice : MaxPrice(tables);

    /// <summary>How many offers somebody can have at once, by the paid courses of the account.</summary>
    public static int Places(int courses, GlobalResources tables)
    {
        // Other than in the bag, the course for 350 is none of them.
        (string name, bool isHeld)[] all =
        [
            ("300", PayingCourseInfo.IsCourseType_Normal300_(courses)),
            ("500", PayingCourseInfo.IsCourseType_Normal500_(courses)),
            ("700", PayingCourseInfo.IsCourseType_Normal700_(courses)),
            ("Year", PayingCourseInfo.IsCourseType_Normal1Year_(courses)),
            ("All", PayingCourseInfo.IsCouseType_All_(courses)),
        ];
        return tables.constData.auctionDefaultDisplayCount
            + all.Where(course => course.isHeld).Sum(course => tables.constData.courseAuctionDisplay(course.name));
    }

    /// <summary>Kind and sub-kind in one number, by which offers are searched and sorted.</summary>
    public static int Category(ItemElement.NewItemKind kind, ItemElement.NewItemSubKind subKind) => (int)kind * 1000 + (int)subKind;

    public static int CategoryOf(ItemElement? item) => item is null ? 0 : Category(item.itemKind, item.itemsubKind);

    /// <summary>Puts offers in order.</summary>
    public static IEnumerable<AuctionDisplayInfo> Sort(IEnumerable<AuctionDisplayInfo> offers, AuctionOrder order, ItemData items)
    {
        return order switch
        {
            AuctionOrder.DisplayNoAsc => offers.OrderBy(offer => offer.createdDate),
            AuctionOrder.CategoryAsc => offers.OrderBy(CategoryOfOffer),
            AuctionOrder.CategoryDesc => offers.OrderByDescending(CategoryOfOffer),
            AuctionOrder.ItemNoAsc => offers.OrderBy(offer => offer.itemNo),
            AuctionOrder.ItemNoDesc => offers.OrderByDescending(offer => offer.itemNo),
            AuctionOrder.PriceAsc => offers.OrderBy(offer => offer.price),
            AuctionOrder.PriceDesc => offers.OrderByDescending(offer => offer.price),
            AuctionOrder.UnitPriceAsc => offers.OrderBy(offer => offer.priceEach),
            AuctionOrder.UnitPriceDesc => offers.OrderByDescending(offer => offer.priceEach),
            _ => offers.OrderByDescending(offer => offer.createdDate),
        };

        int CategoryOfOffer(AuctionDisplayInfo offer) => CategoryOf(items.Find(offer.itemNo));
    }
}
