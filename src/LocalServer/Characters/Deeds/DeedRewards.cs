using static AchievementElement;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Gives the rewards of an achievement: either all of them or none.</summary>
static class DeedRewards
{
    /// <param name="player">Player who completed the achievement.</param>
    /// <param name="deed">Achievement that is rewarded.</param>
    /// <param name="place">Inventory that received the rewarded items.</param>
    /// <param name="show">Tells the player how the character has grown by the reward.</param>
    public static ServerApiResult Pay(Player player, AchievementElement deed, out InventoryType place, out Action show)
    {
        var character = player.Character;
        var server = player.Session.Server;
        place = InventoryType.GARAGE;
        var shown = player.ShowStatus;
        show = shown;
        if (!character.CanHold(deed.reward_money, server))
            return GAMEAPIRESULT_TOO_MANY_MONEY;
        var price = deed.rewardNeedCost ? deed.forceClearItemAmount : 0;
        if (Owned(player, deed) < price)
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        InventoryType? given = null;
        server.Database.Transact(() =>
        {
            given = Give(player, deed.rewardItems.Select(reward => (reward.item_no, (int)reward.item_num)), Price(player, deed, price));
            if (given is null)
                return;
            character.Unclaimed.Remove(deed.achive_no);
            if (deed.isGuildAchieve)
                character.GuildRewards.Add(deed.achive_no);
            if (character.Overdue.Remove(deed.achive_no))
                character.Achievements = [.. character.Achievements.Where(no => no != deed.achive_no)];
            character.Money += deed.reward_money;
            character.StatusPoints += PointsOf(deed);
            server.Characters.Save(character);
            var purse = server.Get<Purse>();
            purse.Give(character, deed.reward_shop_coin, deed.reward_gacha_ticket);
            if (deed.etcRewardType == EtcRewardType.TimeLimitResource)
                purse.GiveResource(server.Accounts.Of(character), deed.etcRewardId, deed.etcRewardCount);
            if (deed.reward_exp > 0 || deed.reward_jexp > 0)
                shown = Growth.Grow(player, monster: null, deed.reward_exp, deed.reward_jexp);
        });
        place = given ?? place;
        show = shown;
        return given is null ? player.Bag.Refusal : GAMEAPIRESULT_OK;
    }

    /// <summary>Gives the reward for completing a given number of achievements of one category.</summary>
    public static ServerApiResult Pay(Player player, AchieveQuotaElement quota)
    {
        var character = player.Character;
        var server = player.Session.Server;
        if (character.GroupRewards.Contains(quota.id))
            return GAMEAPIRESULT_ACHIEVE_CLEAR_COUNT_ADD_REWARD_GAIN_ALREADY_GET;
        if (DeedRules.Made(character, server).Count(no => server.Tables.achievementData.Find(no)?.achieveGroupNo == quota.groupNo) < quota.clearCount)
            return GAMEAPIRESULT_ACHIEVE_CLEAR_COUNT_ADD_REWARD_TOO_LOW_NEED_CLEAR_COUNT;
        server.Database.Transact(() =>
        {
            if (Give(player, quota.rewardItems.Select(item => (item.itemNo, item.count)), price: []) is null)
                return;
            character.GroupRewards.Add(quota.id);
            server.Characters.Save(character);
        });
        return character.GroupRewards.Contains(quota.id) ? GAMEAPIRESULT_OK : player.Bag.Refusal;
    }

    /// <summary>Status points that a character has received from achievements.</summary>
    public static int StatusPoints(Character character, Server server) => Paid(character, server).Sum(PointsOf);

    /// <summary>Skill points that a character has earned from achievements so far, spent or not.</summary>
    public static int SkillPoints(Character character, Server server) =>
        Paid(character, server).Sum(deed => deed.etcRewardType == EtcRewardType.SkillPoint ? deed.etcRewardCount : 0);

    static IEnumerable<AchievementElement> Paid(Character character, Server server) => character.Achievements.Where(no => !character.Unclaimed.Contains(no))
        .Select(no => server.Tables.achievementData.Find(no)).OfType<AchievementElement>();

    static int PointsOf(AchievementElement deed) => deed.etcRewardType == EtcRewardType.StatusPoint ? deed.etcRewardCount : 0;

    /// <summary>
    /// Number of items in the player's bag and storage with which the player could buy an achievement instead of earning it.
    /// </summary>
    public static int Owned(Player player, AchievementElement deed) => player.Bag.Free(deed.forceClearItemNo).Sum(pile => pile.Count);

    /// <summary>Returns the stacks from which the items for buying an achievement are taken.</summary>
    public static IEnumerable<(Item pile, int count)> Price(Player player, AchievementElement deed, int count) => Bag.Choose(player.Bag.Free(deed.forceClearItemNo), count);

    static InventoryType? Give(Player player, IEnumerable<(int no, int count)> things, IEnumerable<(Item pile, int count)> price) => player.Bag.Trade(price,
        things.Where(thing => thing is { no: > 0, count: > 0 })
            .Select(thing => (player.Session.Server.Tables.itemData.Find(thing.no)!, thing.count)), overflow: InventoryType.GARAGE);
}
