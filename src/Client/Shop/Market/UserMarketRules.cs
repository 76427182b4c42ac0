/// <summary>Rules for offers on the market and their prices. The server applies the same rules with its own tables.</summary>
public static class UserMarketRules
{
    public static long MinPrice(GlobalResources tables) => tables.constData.auctionPriceMin;

    public static long MaxPrice(GlobalResources tables) => tables.constData.auctionPriceMax;

    /// <summary>Commission of the market: percentage of the price that the seller does not get.</summary>
    public static long Commission(GlobalResources tables) => tables.constData.auctionBuyCommission;

    /// <summary>Highest allowed price for a single piece of an item.</summary>
    public static float MostEach(ItemElement item, GlobalResources tables) => item.userMarketMaxPrice > 0 ? item.userMarketMaxPrice : MaxPrice(tables);

    /// <summary>Returns the number of market offers that a player can have at once. It grows with the account's subscriptions.</summary>
    public static int Places(int courses, GlobalResources tables)
    {
        // Subscriptions that allow more offers on the market. NORMAL_350 is missing, because it enlarges the bag but allows no more offers.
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

    /// <summary>Combines the kind and sub-kind of an item into one ID, by which offers are searched and sorted.</summary>
    public static int Category(ItemElement.NewItemKind kind, ItemElement.NewItemSubKind subKind) => (int)kind * 1000 + (int)subKind;

    public static int CategoryOf(ItemElement? item) => item is null ? 0 : Category(item.itemKind, item.itemsubKind);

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
