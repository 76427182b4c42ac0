/// <summary>Table of the rewards for scores in a defence battle.</summary>
public sealed class DefenseRewardData : DungeonClearRewardData
{
    public new List<DefenseRewardElement> Find(int id) => [.. base.Find(id).Cast<DefenseRewardElement>()];

    protected override DungeonClearRewardElement ReadElement(RecordCodec codec) => ReadDeclared<DefenseRewardElement>(codec);
}

public sealed class DefenseRewardElement : DungeonClearRewardElement, ITableRecord
{
    public void Fields(RecordCodec c)
    {
        c.I32(ref id, "Defense");
        c.U8(ref scoreRank);
        c.I32(ref scoreThreshold);
        c.I32(ref exp);
        c.I32(ref jexp);
        c.Each(itemInfos, ItemCountPair.Fields);
        c.Skip(8);
    }
}

/// <summary>Table of the rewards for positions in the weekly ranking of a defence battle.</summary>
public sealed class DefenseRankingRewardData : DataParseAllListAbstract<int, DefenseRankingRewardElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, reward => reward.defense_id);

    public List<DefenseRankingRewardElement> Find(int defenseId) => FindInternal(defenseId);
}

public sealed class DefenseRankingRewardElement : ITableRecord
{
    public int defense_id;

    /// <summary>First and last position that get the reward; 0 means that there is no limit.</summary>
    public int reward_min_rank, reward_max_rank;
    public int[] item { get; } = new int[5];
    public int[] item_num { get; } = new int[5];

    public IEnumerable<(int no, int count)> items => item.Zip(item_num).Where(thing => thing is { First: > 0, Second: > 0 });

    public bool IsFor(int place) => place >= reward_min_rank && (reward_max_rank == 0 || place <= reward_max_rank);

    public void Fields(RecordCodec c)
    {
        c.I32(ref defense_id, "Defense");
        c.I32(ref reward_min_rank);
        c.I32(ref reward_max_rank);
        ItemCountPair[] things = [.. item.Zip(item_num, (no, count) => new ItemCountPair(no, count))];
        c.Each(things, ItemCountPair.Fields, "items");
        for (var i = 0; i < things.Length; i++)
        {
            item[i] = things[i].itemNo;
            item_num[i] = things[i].count;
        }
    }
}
