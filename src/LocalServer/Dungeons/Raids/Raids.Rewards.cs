/*
 * Hands out the rewards of won raids, which wait in the character's RaidRewards. Pay answers a
 * player who is still in the raid's room, while SendOn puts items and money into a letter. Both
 * find the entry by the raid's unique ID, let Count work out the amounts, and remove the entry
 * with Take in the same database action as the gift, so that neither can pay it again.
 */
using static ServerApiResult;

namespace LocalServer;

// Who did most gets most, and everybody only once.
public partial class Raids
{
    static readonly Words
        Title = new("Your share", "あなたの分け前"),
        Text = new("You were gone before I had counted. Here is what was left over for you.\n\nSalver", "数え終わる前に、もういなかったので。これがあなたの分です。\n\nサルヴァー");

    /// <summary>Sends somebody what he did not fetch.</summary>
    public void SendOn(Character character, int uid)
    {
        if (character.RaidRewards.Find(reward => reward.Uid == uid) is not { } reward)
            return;
        Server.Database.Together(() =>
        {
            // The entry goes first, so one whose raid is no longer in the tables is dropped
            // without a letter.
            Take(character, reward);
            if (Server.Tables.userRaidData.Find(reward.Raid) is not { } raid)
                return;
            var (_, things, money) = Count(raid, reward);
            Server.Get<Letters>().Send(character, Title, Text,
                things.Select(thing => new Item { No = thing.kind.itemNo, Count = thing.count, GotAt = Server.Now }), money);
        });
    }

    ServerApiResult Pay(Player player, int uid, out UserRaidRewardInfo info)
    {
        var character = player.Character;
        info = new() { item_infoS = [] };
        // A player outside this raid's room gets the same answer as one whose reward is already
        // gone.
        if (player.Field.Room is not RaidRoom room || room.Uid != uid || character.RaidRewards.Find(reward => reward.Uid == uid) is not { } reward)
            return GAMEAPIRESULT_USERRAID_ALREADY_REWARD_GET;
        var (rank, things, money) = Count(room.Raid, reward);
        var exp = (exp: room.Raid.total_reward.exp, job: room.Raid.total_reward.jexp);
        if (reward.HasCalled)
            exp = (exp.exp + room.Raid.use_chr_reward.exp, exp.job + room.Raid.use_chr_reward.jexp);
        info = new()
        {
            add_exp = exp.exp, add_jexp = exp.job, add_money = money, reward_rank = rank,
            item_infoS = [.. things.Select(thing => new UserRaidItemInfo { id = thing.kind.itemNo, num = thing.count, send_bag = true })],
        };
        // Checked before anything changes, so the entry stays and can still be paid later.
        if (character.Money + money > Character.MostMoney(character, Server))
            return GAMEAPIRESULT_TOO_MANY_MONEY;
        Action? tellGrowth = null;
        var isDone = Server.Database.Try(() =>
        {
            if (player.Bag.Trade([], things) is null)
                return false;
            Take(character, reward);
            character.Money += money;
            tellGrowth = Growth.Grow(player, null, exp.exp, exp.job);
            return true;
        });
        if (!isDone)
            return player.Bag.Refusal;
        // The piles' unique IDs are known only after the trade. The loop variable is a reference,
        // so the IDs are written into the array itself.
        foreach (ref var thing in info.item_infoS.AsSpan())
        {
            var no = thing.id;
            thing.unique_id = Server.Items.In((int)InventoryType.BAG, character).FindLast(pile => pile.No == no)!.Uid;
        }
        tellGrowth!();
        return GAMEAPIRESULT_OK;
    }

    void Take(Character character, RaidReward reward)
    {
        character.RaidRewards.Remove(reward);
        Server.Characters.Save(character);
    }

    (int rank, List<(ItemElement kind, int count)> things, int money) Count(UserRaidElement raid, RaidReward reward)
    {
        UserRaidRankingRewardInfo[] places = [raid.ranking_reward1, raid.ranking_reward2, raid.ranking_reward3, raid.ranking_reward4];
        // Finds the first range that contains the place; a place outside all ranges gets the last
        // reward. If the ranges were 1 to 1, 2 to 3, 4 to 10 and 11 to 20, place 5 would give rank
        // 3 and place 25 rank 4.
        var at = Array.FindIndex(places, place => reward.Place >= place.min_rank && reward.Place <= place.max_rank);
        if (at < 0)
            at = places.Length - 1;
        List<(int no, int count)> things = [(places[at].itemID, places[at].num)];
        var money = raid.total_reward.money;
        if (reward.HasCalled)
        {
            things.Add((raid.use_chr_reward.itemID, raid.use_chr_reward.num));
            money += raid.use_chr_reward.money;
        }
        return (at + 1, [.. things.Where(thing => thing is { no: > 0, count: > 0 }).Select(thing => (Server.Tables.itemData.Find(thing.no)!, thing.count))], money);
    }
}
