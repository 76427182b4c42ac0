using System.Collections;
using SystemExtension.GameNumber;
using Equip;
using Bag = InventoryListResponsePacket.Bag;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Data shared by all windows of the market during one visit.</summary>
public partial class UserMarketData : Component
{
    // Time of the last search. It is static, so that closing and reopening the market does not shorten the wait before the next search.
    static DateTime _lastSearchTime;

    readonly long searchDelary = Constants.auctionSearchDelay;
    ConsumableEquipChecker? _equipChecker;

    /// <summary>
    /// Items that the player can offer, a market pass if there is one, and the number of further offers that are possible.
    /// </summary>
    public sealed record RegistableData(List<Bag> registableItemList, long? premiumTicketUniqueNo, int spaceNum);

    public NPCElement? npcElement { get; set; }

    /// <summary>Coins that the player can spend on the market.</summary>
    public long currentPoint { get; set; }

    /// <summary>Highest number of offers found by a search.</summary>
    public int searchCount { get; } = Constants.auctionSearchCount;

    public int registableNum { get; } = UserMarketRules.Places(AccountInfo.inst.user_course_types, GlobalResources.instance);
    public bool isAnyMonthCource => PayingCourseInfo.IsCourseType_(AccountInfo.inst.user_course_types);
    public long buyCommission { get; } = UserMarketRules.Commission(GlobalResources.instance);
    public long minPrice { get; } = UserMarketRules.MinPrice(GlobalResources.instance);
    public long maxPrice { get; } = UserMarketRules.MaxPrice(GlobalResources.instance);

    /// <summary>
    /// ID of the item that serves as a market pass; 0 if there is none. Some offers can only be made or bought with a pass.
    /// </summary>
    public int premiumTicketItemNo { get; } = Constants.premiumTicketItemNo;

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

    /// <summary>Whether an offer has expired.</summary>
    public static bool IsExpired(AuctionDisplayInfo offer, DateTime now) =>
        CommonUtilBase.GetTimeOnLocale(CommonUtilBase.UnixTimeStampToDateTime(offer.expireDate)) <= now;

    // Items in the player's bag that can be offered.

    public IEnumerator GetRegistableDataTask(Action<RegistableData> callBack)
    {
        Bag[]? bag = null;
        AuctionDisplayInfo[]? own = null;
        yield return CommonUtil.GetGivableItemList(items => bag = items);
        yield return GetOwnRegistedProductsList(offers => own = offers);
        if (bag is null || own is null)
            yield break;
        List<Bag> items = [], tickets = [];
        yield return GetRegistableItemListTask(found => items = found, bag);
        yield return GetPremiumTicketListTask(found => tickets = found, bag);
        callBack(new(items, tickets.Count > 0 ? tickets[0].itemUniqueNo : null, Math.Max(0, registableNum - own.Length)));
    }

    /// <summary>Calls back with the items that can be offered. Those that are bound to a character cannot.</summary>
    public IEnumerator GetRegistableItemListTask(Action<List<Bag>> callBack, Bag[]? bagItems = null) => GetFilterItemListTask(callBack,
        item => item.itemNo != premiumTicketItemNo && item is { itemElement.isTradeMaster: true, tradeState: not (2 or 3), _released_character_no: 0 }, bagItems);

    public IEnumerator GetPremiumTicketListTask(Action<List<Bag>> callBack, Bag[]? bagItems = null) =>
        GetFilterItemListTask(callBack, item => item.itemNo == premiumTicketItemNo, bagItems);

    /// <summary>Calls back with the items that are neither locked nor in use, and that match the filter.</summary>
    public IEnumerator GetFilterItemListTask(Action<List<Bag>> callBack, Predicate<Bag>? func, Bag[]? bagItems)
    {
        if (bagItems is null)
            yield return CommonUtil.GetGivableItemList(items => bagItems = items);
        ConsumableEquipChecker? checker = null;
        yield return GetEquipCheckerTask(found => checker = found, isForce: false);
        if (bagItems is not null && checker is not null)
            callBack([.. bagItems.Where(item => !item.locked && !checker.CheckConsumable(item.itemUniqueNo) && (func?.Invoke(item) ?? true))]);
    }

    /// <summary>
    /// Calls back with an object that tells which items are in use. Its data are loaded only once, unless the caller wants them to be
    /// loaded again.
    /// </summary>
    public IEnumerator GetEquipCheckerTask(Action<ConsumableEquipChecker> callBack, bool isForce)
    {
        if (isForce || _equipChecker is null)
        {
            var checker = _equipChecker ?? new();
            yield return checker.Initialize();
            _equipChecker = checker;
        }
        callBack(_equipChecker);
    }

    // Results of the player's own offers since the last visit.

    /// <summary>Collects the coins of sold offers, and takes back the items of expired ones. Calls back with a text about both.</summary>
    public IEnumerator SalesCollectionTask(Action<string> callBack, bool tellsOfStuck = true)
    {
        AuctionDisplayInfo[] own = [];
        yield return GetOwnRegistedProductsList(offers => own = offers);
        List<string> sold = [], expired = [], failed = [];
        foreach (var offer in own)
        {
            var isSold = offer.currentItemCount < 1;
            if (!isSold && !IsExpired(offer, currentSeverTime))
                continue;
            var answer = new UserMarketUnRegistProductsResponse { result = GAMEAPIRESULT_FAIL };
            yield return UnRegistProductsTask(reply => answer = reply, offer.productsNo);
            if (offer.itemElement?.fullName.KeyCountText(offer.totalItemCount) is not { } name)
                continue;
            if (answer.result != GAMEAPIRESULT_OK)
                failed.AddRange(tellsOfStuck ? [name] : []);
            // An offer that seemed to have expired was sold at the last moment, so the player gets coins instead of the item.
            else if (answer.gainMoney > 0)
                sold.Add($"{name}  {UserMarketUtil.Coins(answer.gainMoney)}");
            else
            {
                expired.Add(name);
                GameSystem.inst.questData.UpdateCollectDiff(offer.itemNo, offer.totalItemCount);
            }
        }
        if (sold.Count + expired.Count > 0 && ShortCutManager.m_inst is { } bar)
            yield return bar.AllItemShortCutUpdate();
        callBack(string.Join("\n\n", new[] { Block(StreetStallSelectUI14, sold), Block(StreetStallSelectUI15, expired), Block(StreetStallSelectUI16, failed) }
            .Where(block => block.Length > 0)));
    }

    static string Block(StringTable.TableData title, List<string> lines) =>
        lines.Count == 0 ? "" : string.Join('\n', lines.Prepend(StringTable.GetStringTable(title)));
}
