/// <summary>Table of the rewards for the ranks in a costume contest.</summary>
public sealed class AvatarNiceRankingRewardData : DataParseAllListAbstract<int, AvatarNiceRankingRewardElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, reward => reward.rewardTableId);

    public List<AvatarNiceRankingRewardElement> Find(int rewardTableId) => FindInternal(rewardTableId);
}

public sealed class AvatarNiceRankingRewardElement : ITableRecord
{
    public int rewardTableId, rewardId;
    public int reward_min_rank, reward_max_rank;

    /// <summary>Number of coins for the paid shop that are part of the reward.</summary>
    public int shopCoin;

    public readonly ItemCountPair[] items = [new(), new(), new(), new()];

    public void Fields(RecordCodec c)
    {
        c.I32(ref rewardTableId);
        c.I32(ref rewardId);
        c.I32(ref reward_min_rank);
        c.I32(ref reward_max_rank);
        c.I32(ref shopCoin);
        c.Each(items, ItemCountPair.Fields);
    }
}
