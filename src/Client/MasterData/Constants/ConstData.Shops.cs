// Money, merchants, the market and paid courses.
public sealed partial class ConstData
{
    /// <summary>The most gold that somebody carries, and with all paid courses.</summary>
    public long moneyMax => GetValue("MoneyMax", 0L);
    public long moneyMaxWithCourses => GetValue("MoneyMax", index: 1, moneyMax);
    public long bankStoredMax => GetValue("BankStoredMax", 10_000_000_000);
    public int bankDepositMinMoney => GetValue("BankDepositMinMoney", 100);
    /// <summary>Percent.</summary>
    public int bankDepositCommission => GetValue("BankDepositCommission", 5);

    /// <summary>Places in the list of what is sold, and piles that are sold with one request.</summary>
    public int selectItemMax => GetValue("SelectItemMax", 0);
    public int sellItemNum => GetValue("SellItemNum", 1);
    /// <summary>Places in the basket of a merchant, and where one pays with points.</summary>
    public int itemBuyMaxFrameCount => GetValue("ItemBuyMaxFrameCount", 999);
    public int pointTradeMaxFrameCount => GetValue("AvatarPointTradeMaxFrameCount", 250);

    /// <summary>Points for what nobody needs: the most that somebody has, entries that are given at once, and from which level on things tell of them.</summary>
    public int recyclePointLimit => GetValue("RecyclePointLimit", 0);
    public int recyclePointExchangeLimit => GetValue("RecyclePointExchangeLimit", 0);
    public int recyclePointShowLevel => GetValue("RecyclePointShowLevel", 0);

    // The market of the players. All prices are coins.

    public int auctionPriceMin => GetValue("AuctionPriceMin", 1);
    public int auctionPriceMax => GetValue("AuctionPriceMax", 999);
    /// <summary>Percent.</summary>
    public long auctionBuyCommission => GetValue("AuctionBuyCommission", 0L);
    /// <summary>Offers that one can have at once, and that a search finds at most.</summary>
    public int auctionDefaultDisplayCount => GetValue("AuctionDefaultDisplayCount", 0);
    public int auctionSearchCount => GetValue("AuctionSearchCount", 50);
    /// <summary>Seconds between two searches.</summary>
    public long auctionSearchDelay => GetValue("AuctionSearchDelay", 30L);
    /// <summary>Lets somebody buy and sell among the chosen few; 0 where there is no such thing.</summary>
    public int premiumTicketItemNo => GetValue("PremiumTicketItemNo", 0);
    /// <summary>Only accounts with a telephone number trade.</summary>
    public bool userMarketNeedSms => GetValue("UserMarketNeedSms", false);
    /// <summary>How the address of a wallet begins, and how long it is.</summary>
    public string walletAddressPrefix => GetValue("ZovWalletAddressRegulation", "0x");
    public int walletAddressLength => GetValue("ZovWalletAddressRegulation", index: 1, 42);

    // Paid courses. Each brings its own, and all together something more. Some of the names are spelled in another way.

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

    /// <summary>The bonuses that stand for courses in the list of bonuses, and that of the day.</summary>
    public int buffExAccountCourse300 => GetValue("BuffExAccountCourse300", 1201);
    public int buffExAccountCourse500 => GetValue("BuffExAccountCourse500", 1202);
    public int buffExAccountCourse700 => GetValue("BuffExAccountCourse700", 1203);
    public int buffExAccountCourse1Year => GetValue("BuffExAccountCourse1Year", 1204);
    public int buffExTweetBuffId => GetValue("BuffExTweetBuffId", 0);
}
