/*
 * Collects the outcome of several reward claims and turns it into two texts, one for what was
 * received and one for what was refused. The public Add methods take an achievement or a quest,
 * add up the amounts and pass items to the private Add, which sorts them by where they ended up.
 * Refuse records a reason and the failed items. ToString and RefusalText then read these totals.
 * Nothing is ever reset, so each batch of claims needs its own object.
 */
using SystemExtension.GameNumber;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM.Achievement;

/// <summary>Sums up rewards that were taken together, and the rewards that the server refused.</summary>
sealed class AchievementGain
{
    /// <summary>
    /// The first three map an item number to its total count; resources maps an etcRewardId to its
    /// total.
    /// </summary>
    readonly Dictionary<int, int> inBag = [], inHome = [], inGarage = [], resources = [];
    readonly List<(StringTable.TableData reason, string name)> refused = [];
    /// <summary>
    /// A set, so an item that failed in several replies is named once.
    /// </summary>
    readonly HashSet<int> failedItems = [];
    int exp, jobExp, money, gems, tickets, statusPoints, skillPoints;

    /// <summary>
    /// Turns true with the first reward added, even one that holds nothing; a refusal leaves it as
    /// it is.
    /// </summary>
    public bool hasAny { get; private set; }
    public bool hasRefused => refused.Count > 0;

    /// <summary>ID of the shop draw for which the rewards contained tickets; null if they contained none.</summary>
    public int? draw => resources.Keys.SelectMany(GlobalResources.instance.gameGachasData.FindFromTimeLimitResourceId)
        .FirstOrDefault(draw => GlobalResources.instance.paidShopGameGachaData.Find(draw.id) is not null)?.id;

    /// <summary>
    /// The place applies to all items of the achievement. Anything other than GARAGE leaves the
    /// choice between bag and house to the private Add.
    /// </summary>
    public void Add(AchievementElement element, InventoryType place)
    {
        hasAny = true;
        exp += element.reward_exp;
        jobExp += element.reward_jexp;
        money += element.reward_money;
        gems += element.reward_shop_coin;
        tickets += element.reward_gacha_ticket;
        statusPoints += element.etcRewardType == AchievementElement.EtcRewardType.StatusPoint ? element.etcRewardCount : 0;
        skillPoints += element.etcRewardType == AchievementElement.EtcRewardType.SkillPoint ? element.etcRewardCount : 0;
        // Rewards with the same ID are added up: counts of 3 and 2 become one entry of 5.
        if (element.resourceText is not null)
            resources[element.etcRewardId] = resources.GetValueOrDefault(element.etcRewardId) + element.etcRewardCount;
        foreach (var reward in element.rewardItems.Where(reward => reward.item_no > 0))
            Add(reward.item_no, reward.item_num, place == InventoryType.GARAGE);
    }

    /// <summary>Adds the reward of a quest, which a campaign may have increased.</summary>
    public void Add(QuestElement quest, QuestRewardInfo reward)
    {
        hasAny = true;
        var more = reward.addCampaignReward;
        // The campaign's share comes separately from the base amount, so both are added: 100 and
        // 20 raise the total by 120.
        exp = exp + reward.add_exp + more.exp;
        jobExp = jobExp + reward.add_jexp + more.jexp;
        money = money + reward.add_money + more.money;
        // Pairs each item of the quest with its two flags by position. Zip stops at the shortest
        // list, so at most three items are read. An item that did not fit in the bag is counted as
        // being in storage.
        foreach (var (thing, isGiven, hasFit) in quest.rewardItems.Zip((bool[])[reward.item1_get, reward.item2_get, reward.item3_get],
            [reward.item1_send_bag, reward.item2_send_bag, reward.item3_send_bag]))
        {
            if (isGiven && thing.itemInfo.itemNo > 0)
                Add(thing.itemInfo.itemNo, thing.itemInfo.count, !hasFit);
        }
    }

    /// <summary>
    /// The list of failed items may be empty but not null, since UnionWith throws on null.
    /// </summary>
    public void Refuse(AchievementElement element, AchieveGainResponsePacket reply)
    {
        refused.Add((Reason(reply.result, element), element.name));
        failedItems.UnionWith(reply.failed_item_nos!);
    }

    /// <summary>Text with all rewards and where they are: in the bag, in the player's house or in storage.</summary>
    public override string ToString() => string.Join("\n\n", ((string[])
    [
        string.Join('\n', Sums()), Things(AchievementCategoryUI34, inBag),
        string.Join('\n', inHome.Select(item => StringTable.GetStringTable(NoticeMailUI34, $"{new ItemElementHandler(item.Key)}"))),
        Things(AchievementCategoryUI24, inGarage),
    ]).Where(block => block.Length > 0));

    /// <summary>Text with each reason for a refusal, followed by the achievements whose rewards were refused for it.</summary>
    public string RefusalText()
    {
        // GroupBy keeps the order in which reasons first occurred. Refusals A: x, B: y, A: z give
        // a block for A with x and z, then one for B with y.
        var blocks = refused.GroupBy(refusal => refusal.reason, refusal => refusal.name)
            .Select(group => string.Join('\n', group.Prepend(StringTable.GetStringTable(group.Key))));
        // Failed items form one last block for all refusals together, left out if none of the
        // numbers has item data.
        var items = failedItems.Select(no => GlobalResources.instance.itemData.Find(no)).OfType<ItemElement>().Select(item => item.fullName).ToArray();
        return string.Join("\n\n", items.Length == 0 ? blocks : [.. blocks, string.Join('\n', [StringTable.GetStringTable(AchievementMenuUI34), .. items])]);
    }

    /// <summary>
    /// Two results have a text of their own; the others go to NoRoomText, and AchievementMenuUI17
    /// stands in when that returns null.
    /// </summary>
    static StringTable.TableData Reason(ServerApiResult result, AchievementElement element) => result switch
    {
        GAMEAPIRESULT_ACHIEVE_CLEAR_COUNT_ADD_REWARD_GAIN_ALREADY_GET => AchievementMenuUI35,
        GAMEAPIRESULT_ACHIEVE_CLEAR_COUNT_ADD_REWARD_TOO_LOW_NEED_CLEAR_COUNT => AchievementMenuUI36,
        _ => NoRoomText.Of(result, FurnitureOf(element), orStorage: true) ?? AchievementMenuUI17,
    };

    /// <summary>
    /// Gives the first piece of furniture among the rewards, or null. The pattern also fails on
    /// null, so numbers without item data are passed over.
    /// </summary>
    static ItemElement? FurnitureOf(AchievementElement element) => element.rewardItems.Select(reward => GlobalResources.instance.itemData.Find(reward.item_no))
        .FirstOrDefault(item => item is { isFurniture: true });

    /// <summary>
    /// Storage is checked first, so furniture that went there is not listed under the house.
    /// </summary>
    void Add(int itemNo, int count, bool isInGarage)
    {
        var isFurniture = GlobalResources.instance.itemData.Find(itemNo) is { isFurniture: true };
        var items = isInGarage ? inGarage : isFurniture ? inHome : inBag;
        items[itemNo] = items.GetValueOrDefault(itemNo) + count;
    }

    /// <summary>
    /// Yields a line for each total above zero; points, gems, tickets and resources are
    /// highlighted.
    /// </summary>
    IEnumerable<string> Sums()
    {
        foreach (var (amount, text) in new[] { (exp, AchievementMenuUI9), (jobExp, AchievementMenuUI10), (money, AchievementMenuUI11) })
        {
            if (amount > 0)
                yield return StringTable.GetStringTable(text, amount.DigitText());
        }
        if (statusPoints > 0)
            yield return Precious(statusPoints.StatusPtCountText());
        if (skillPoints > 0)
            yield return Precious(skillPoints.SkillPtCountText());
        if (gems > 0)
            yield return Precious(StringTable.GetStringTable(AchievementMenuUI12, gems.DigitText()));
        if (tickets > 0)
            yield return Precious(StringTable.GetStringTable(AchievementMenuUI13, tickets.DigitText()));
        // Each ID must exist in timeLimitResourceData, as the name is read without a null check.
        foreach (var (no, count) in resources)
            yield return Precious(GlobalResources.instance.timeLimitResourceData.Find(no)!.name.KeyCountText(count));
    }

    static string Precious(string text) => $"<color=yellow>{text}</color>";

    /// <summary>
    /// Returns an empty text when no valid item is left, so that ToString drops the block and no
    /// heading stands alone.
    /// </summary>
    static string Things(StringTable.TableData place, Dictionary<int, int> items)
    {
        var lines = items.Select(item => new ItemCountPair(item.Key, item.Value)).Where(item => item.isValid).Select(item => $"{item}").ToArray();
        return lines.Length == 0 ? "" : string.Join('\n', lines.Prepend(StringTable.GetStringTable(place)));
    }
}
