/// <summary>Table of the rewards for positions in the ranking of a league season.</summary>
public sealed class LeagueRankingRewardData : DataAbstract<LeagueRankingRewardElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    public List<LeagueRankingRewardElement> FindAll(LeagueRankingRewardElement.LEAGUE_MODE league_mode, LeagueRankingRewardElement.RANKING_MODE ranking_mode) =>
        FindAllInternal(reward => reward.league_mode == league_mode && reward.ranking_mode == ranking_mode);
}

public sealed class LeagueRankingRewardElement : ITableRecord
{
    public enum LEAGUE_MODE : byte { INVALID, RANK, FEATURE_RANK }

    public enum RANKING_MODE : byte { INVALID, TOTAL, FEATURE }

    public LEAGUE_MODE league_mode;
    public RANKING_MODE ranking_mode;

    /// <summary>First and last position that get the reward.</summary>
    public int reward_min_rank, reward_max_rank;
    public int reward_item1_id, reward_item1_num, reward_item2_id, reward_item2_num, reward_item3_id, reward_item3_num;
    public int shop_coin, gacha_ticket;

    /// <summary>Reward items and their counts. Items that do not exist are left out.</summary>
    public IEnumerable<(int no, int count)> Items(ItemData items)
    {
        (int no, int count)[] all = [(reward_item1_id, reward_item1_num), (reward_item2_id, reward_item2_num), (reward_item3_id, reward_item3_num)];
        return all.Where(item => items.Find(item.no) is not null);
    }

    public void Fields(RecordCodec c)
    {
        c.U8(ref league_mode);
        c.U8(ref ranking_mode);
        c.I32(ref reward_min_rank);
        c.I32(ref reward_max_rank);
        c.I32(ref reward_item1_id, "Items");
        c.I32(ref reward_item1_num);
        c.I32(ref reward_item2_id, "Items");
        c.I32(ref reward_item2_num);
        c.I32(ref reward_item3_id, "Items");
        c.I32(ref reward_item3_num);
        c.I32(ref shop_coin);
        c.I32(ref gacha_ticket);
    }
}
