/*
 * Pays the prizes of contests that have ended. PayRewards looks for contests with unpaid entries,
 * walks through their ranking and passes each unpaid entry to Pay, which gives coins, sends a
 * letter with the items and sets IsRewarded. That flag decides whether a later run looks at the
 * entry again.
 */
namespace LocalServer;

// What the best get.
public sealed partial class Contests
{
    // Each gets his letter together with the note that he has it, so that none is written twice, whenever the server stops.
    void PayRewards()
    {
        foreach (var contest in entries.All.Where(entry => !entry.IsRewarded).Select(entry => entry.Contest).Distinct().ToArray())
        {
            if (Calendar.Find(contest) is not { } ended || ended.endDate >= Now)
                continue;
            var rank = 0;
            foreach (var entry in Ranking(contest))
            {
                // Paid entries are counted too. If a run stopped after the first two, the next one
                // still pays the third entry as rank 3.
                rank++;
                if (!entry.IsRewarded)
                    Pay(entry, rank, ended);
            }
        }
    }

    void Pay(ContestEntry entry, int rank, AvatarNiceRankingTimeTableElement contest) => Server.Database.Together(() =>
    {
        // Both bounds are inclusive, and the rewards of several matching rows are added up.
        var places = Server.Tables.avatarNiceRankingRewardData.Find(contest.rankingRewardTableID)
            .FindAll(reward => reward.reward_min_rank <= rank && rank <= reward.reward_max_rank);
        var (coins, things) = (places.Sum(reward => reward.shopCoin), places.SelectMany(reward => reward.items)
            .Where(item => item.count > 0 && Server.Tables.itemData.Find(item.itemNo) is not null)
            .Select(item => new Item { No = item.itemNo, Count = item.count, GotAt = Server.Now }).ToArray());
        if ((things.Length > 0 || coins > 0) && Server.Characters.Find(entry.Character) is { } winner)
        {
            Server.Get<Purse>().Give(winner, coins);
            Server.Get<Letters>().Send(winner, new("The costume contest", "衣装コンテスト"), new(
                $"The contest is over, and your look came in at number {rank}.{(coins > 0 ? $"\nThere are {coins} more coins in your purse." : "")}"
                    + (things.Length > 0 ? "\nThis goes with it. Wear it well!" : "") + "\n\nThe people of Low Loom",
                $"コンテストが終わり、あなたの装いは{rank}位に選ばれました。{(coins > 0 ? $"\n賞金として、コインを{coins}枚お贈りしました。" : "")}"
                    + (things.Length > 0 ? "\n賞品をお届けします。これからもすてきに着こなしてください！" : "") + "\n\n低織り一同"), things);
        }
        // Also set when there was no prize or no character to receive it, so that the entry is
        // finished.
        entry.IsRewarded = true;
        entries.Save(entry);
    });
}
