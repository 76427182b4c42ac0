// Constants for money, merchants, the market and subscriptions.
public sealed partial class ConstData
{
    /// <summary>Greatest amount of gold that a character can carry, without and with all subscriptions.</summary>
    public long moneyMax => GetValue("MoneyMax", 0L);
    public long moneyMaxWithCourses => GetValue("MoneyMax", index: 1, moneyMax);
    public long bankStoredMax => GetValue("BankStoredMax", 10_000_000_000);
    public int bankDepositMinMoney => GetValue("BankDepositMinMoney", 100);
    /// <summary>Fee of the bank in percent of a deposit.</summary>
    public int bankDepositCommission => GetValue("BankDepositCommission", 5);

    /// <summary>Greatest number of stacks that can be selected for sale, and the number of stacks that one request sells.</summary>
    public int selectItemMax => GetValue("SelectItemMax", 0);
    public int sellItemNum => GetValue("SellItemNum", 1);
    /// <summary>Number of slots in the shopping basket, at merchants and in the shop for points.</summary>
    public int itemBuyMaxFrameCount => GetValue("ItemBuyMaxFrameCount", 999);
    public int pointTradeMaxFrameCount => GetValue("AvatarPointTradeMaxFrameCount", 250);

    /// <summary>
    /// Points that players get for returning items: the greatest number of points that a player can have, the number of stacks that can be
    /// returned at once, and the level from which on item descriptions show the points.
    /// </summary>
    public int recyclePointLimit => GetValue("RecyclePointLimit", 0);
    public int recyclePointExchangeLimit => GetValue("RecyclePointExchangeLimit", 0);
    public int recyclePointShowLevel => GetValue("RecyclePointShowLevel", 0);

    // Constants for the players' market, where all prices are in coins.

    public int auctionPriceMin => GetValue("AuctionPriceMin", 1);
    public int auctionPriceMax => GetValue("AuctionPriceMax", 999);
    /// <summary>Fee of the market in percent of the price.</summary>
    public long auctionBuyCommission => GetValue("AuctionBuyCommission", 0L);
    /// <summary>Number of offers that a player can have on the market at once, and the number of results that a search returns.</summary>
    public int auctionDefaultDisplayCount => GetValue("AuctionDefaultDisplayCount", 0);
    public int auctionSearchCount => GetValue("AuctionSearchCount", 50);
    /// <summary>Seconds between two searches on the market.</summary>
    public long auctionSearchDelay => GetValue("AuctionSearchDelay", 30L);
    /// <summary>ID of the ticket that players need for premium offers on the market; 0 if there are no premium offers.</summary>
    public int premiumTicketItemNo => GetValue("PremiumTicketItemNo", 0);
    /// <summary>Whether only accounts with a confirmed telephone number can use the market.</summary>
    public bool userMarketNeedSms => GetValue("UserMarketNeedSms", false);
    /// <summary>Prefix and length of a valid wallet address.</summary>
    public string walletAddressPrefix => GetValue("ZovWalletAddressRegulation", "0x");
    public int walletAddressLength => GetValue("ZovWalletAddressRegulation", index: 1, 42);

    // Constants for subscriptions. Each subscription has its own benefits, and owning all of them brings further ones. Names with "Couse"
    // are misspelled in the table too, so they must stay as they are.

    static readonly string[] Courses = ["300", "500", "700", "Year", "All"];

    public Func<string, int> courseDropRate => Each("ShopCouseBuf*_DropRate100", Courses, 0);
    public Func<string, int> courseExpRate => Each("ShopCouseBuf*_ExpRate100", Courses, 0);
    public Func<string, int> courseJobExpRate => Each("ShopCouseBuf*_JobExpRate100", Courses, 0);
    public Func<string, int> courseBagLimit => Each("ShopCouseBuf*_BagLimit", Courses, 0);
    public Func<string, int> courseBagWeightLimit => Each("ShopCourseBuf*_BagWeightLimit", Courses, 0);
    public Func<string, int> courseBagItemStack => Each("ShopCourseBuf*_BagItemStack", Courses, 0);
    public Func<string, int> courseWarehouseItemStack => Each("ShopCourseBuf*_WarehouseItemStack", Courses, 0);
    public Func<string, int> courseAuctionDisplay => Each("ShopCourseBuf*_AddAuctionDisplay", Courses, 0);
    public Func<string, int> courseTradeLimit => Each("ShopCourseBuf*_AddTradeLimit", Courses, 0);
    public Func<string, int> courseMailAppendLimit => Each("ShopCourseBuf*_AddMailAppendLimit", Courses, 0);

    /// <summary>
    /// IDs of the entries in the list of active bonuses that represent the subscriptions, and of the entry for the daily bonus.
    /// </summary>
    public int buffExAccountCourse300 => GetValue("BuffExAccountCourse300", 1201);
    public int buffExAccountCourse500 => GetValue("BuffExAccountCourse500", 1202);
    public int buffExAccountCourse700 => GetValue("BuffExAccountCourse700", 1203);
    public int buffExAccountCourse1Year => GetValue("BuffExAccountCourse1Year", 1204);
    public int buffExTweetBuffId => GetValue("BuffExTweetBuffId", 0);
}
