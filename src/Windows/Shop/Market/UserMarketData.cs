using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>What the windows of one visit to the market share.</summary>
public partial class UserMarketData : Component
{
    // Whoever closes the market and opens it again has to wait as well.
    static DateTime _lastSearchTime;

    readonly long searchDelary = Constants.GetValue("AuctionSearchDelay", 30L);
    ConsumableEquipChecker? _equipChecker;

    /// <summary>What may be offered, and how many offers more somebody can have.</summary>
    public sealed record RegistableData(List<Bag> registableItemList, long? premiumTicketUniqueNo, int spaceNum);

    public NPCElement? npcElement { get; set; }

    /// <summary>The coins with which one can pay here.</summary>
    public long currentPoint { get; set; }

    /// <summary>How many offers one search finds at most.</summary>
    public int searchCount { get; } = Constants.GetValue("AuctionSearchCount", 50);

    public int registableNum { get; } = UserMarketRules.Places(AccountInfo.inst.user_course_types, GlobalResources.instance);
    public bool isAnyMonthCource => PayingCourseInfo.IsCourseType_(AccountInfo.inst.user_course_types);
    public long buyCommission { get; } = UserMarketRules.Commission(GlobalResources.instance);
    public long minPrice { get; } = UserMarketRules.MinPrice(GlobalResources.instance);
    public long maxPrice { get; } = UserMarketRules.MaxPrice(GlobalResources.instance);

    /// <summary>What lets somebody buy and sell among the chosen few; 0 where there is no such thing.</summary>
    public int premiumTicketItemNo { get; } = Constants.GetValue("PremiumTicketItemNo", 0);

    public DateTime lastSearchTime
    {
        get => _lastSearchTime;
        set => _lastSearchTime = value;
    }

    public DateTime currentSeverTime => SceneManager.serverTimeManager.EmulationTime;

    public TimeSpan restSearchBlockTime => lastSearchTime.AddSeconds(searchDelary) - currentSeverTime;

    public bool isPassSearchDelay => CommonApi.isLastAuthGm || restSearchBlockTime <= TimeSpan.Zero;

    static ConstData Constants => GlobalResources.instance.constData;

    public static UserMarketData Create(NPCElement? npcElement, SceneObject? owner)
    {
        var data = (owner ?? new SceneObject(nameof(UserMarketData))).Add<UserMarketData>();
        data.npcElement = npcElement;
        return data;
    }

    public void UpdateLastSearchTime() => lastSearchTime = currentSeverTime;

    public IEnumerator UpdateMoneyItemCount() => PaidShopUtil.GetCoinInfo((_, freeCoin, _, _) => currentPoint = freeCoin);

    /// <summary>Whether the time of an offer is over.</summary>
    public static bool IsExpired(AuctionDisplayInfo offer, DateTime now) =>
        CommonUtilBase.GetTimeOnLocale(CommonUtilBase.UnixTimeStampToDateTime(offer.expireDate)) <= now;
}
