using static ServerApiResult;

namespace LocalServer;

/// <summary>Takes the items that a quest requires, and gives its rewards. Either both succeed, or nothing is changed.</summary>
static class QuestReward
{
    public static ServerApiResult Pay(Player player, QuestElement quest, bool usesItem, out QuestRewardInfo reward)
    {
        var character = player.Character;
        var server = player.Session.Server;
        var paid = DrawValues(server, quest);
        reward = default;
        var money = paid.add_money + paid.addCampaignReward.money;
        if (!character.CanHold(money, server))
            return GAMEAPIRESULT_TOO_MANY_MONEY;

        var wanted = usesItem ? [quest.openItemInfo] : quest.isTargetCollect ? quest.targetItems : [];
        var given = Array.ConvertAll(quest.rewardItems, item => item.itemInfo.itemNo > 0 && 100 * server.Random.NextDouble() < item.rate);
        var places = new InventoryType?[given.Length];
        var uids = new long[given.Length];
        var isDone = server.Database.TryTransact(() =>
        {
            if (player.Bag.Trade(wanted.SelectMany(item => Bag.Choose(player.Bag.Free(item.itemNo), item.count)), []) is null)
                return false;
            for (var i = 0; i < given.Length; i++)
            {
                if (!given[i])
                    continue;
                var item = quest.rewardItems[i].itemInfo;
                places[i] = player.Bag.Trade([], [(server.Tables.itemData.Find(item.itemNo)!, item.count)], overflow: InventoryType.GARAGE);
                if (places[i] is not { } place)
                    return false;
                uids[i] = server.Items.In((int)place, character).FindLast(pile => pile.No == item.itemNo)!.Uid;
            }
            character.Quests.Remove(quest.questId);
            character.DoneQuests[quest.questId] = server.EventTime.Today;
            character.Money += money;
            server.Characters.Save(character);
            server.Get<Purse>().Give(character, quest.rewardShopCoin, quest.rewardGachaTicket);
            return true;
        });
        if (!isDone)
            return player.Bag.Refusal;
        paid.item1_get = given[0];
        paid.item2_get = given[1];
        paid.item3_get = given[2];
        paid.reward1_unique = uids[0];
        paid.reward2_unique = uids[1];
        paid.reward3_unique = uids[2];
        paid.item1_send_bag = Bag.IsBag(places[0]);
        paid.item2_send_bag = Bag.IsBag(places[1]);
        paid.item3_send_bag = Bag.IsBag(places[2]);
        reward = paid;
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Draws the random amounts of experience and gold for a reward, including the bonus of a campaign.</summary>
    static QuestRewardInfo DrawValues(Server server, QuestElement quest)
    {
        var reward = new QuestRewardInfo
        {
            add_exp = Draw(server, quest.rewardExpRange),
            add_jexp = Draw(server, quest.rewardJexpRange),
            add_money = Draw(server, quest.rewardMoneyRange),
        };
        if (Campaigns.Find(server, quest.campaignId) is { } campaign)
        {
            reward.addCampaignReward = new()
            {
                exp = Campaigns.Added(reward.add_exp, campaign.expMagnification),
                jexp = Campaigns.Added(reward.add_jexp, campaign.jexpMagnification),
                money = Campaigns.Added(reward.add_money, campaign.moneyMagnification),
            };
        }
        return reward;
    }

    static int Draw(Server server, ValueRangeLong range) =>
        (int)(range.minValue + server.Random.NextInt64(Math.Max(range.maxValue - range.minValue, 0) + 1));
}
