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
                rank++;
                if (!entry.IsRewarded)
                    Pay(entry, rank, ended);
            }
        }
    }

    void Pay(ContestEntry entry, int rank, AvatarNiceRankingTimeTableElement contest) => Server.Database.Together(() =>
    {
        var rewards = Server.Tables.avatarNiceRankingRewardData.Find(contest.rankingRewardTableID)
            .Where(reward => reward.reward_min_rank <= rank && rank <= reward.reward_max_rank)
            .SelectMany(reward => reward.items).Where(item => item.count > 0 && Server.Tables.itemData.Find(item.itemNo) is not null)
            .Select(item => new Item { No = item.itemNo, Count = item.count, GotAt = Server.Now }).ToArray();
        if (rewards.Length > 0 && Server.Characters.Find(entry.Character) is { } winner)
            Server.Get<Letters>().Send(winner, new("The costume contest", "衣装コンテスト"), new(
                $"The contest is over, and your look came in at number {rank}.\nThis goes with it. Wear it well!\n\nThe people of Low Loom",
                $"コンテストが終わり、あなたの装いは{rank}位に選ばれました。\n賞品をお届けします。これからもすてきに着こなしてください！\n\n低織り一同"), rewards);
        entry.IsRewarded = true;
        entries.Save(entry);
    });
}
