/// <summary>Table of the rewards for each rank that players can reach in a battle.</summary>
public abstract class DungeonClearRewardData : DataParseAllListAbstract<int, DungeonClearRewardElement>
{
    /// <summary>Ranks of a battle and their rewards.</summary>
    public List<DungeonClearRewardElement> Find(int id) => FindInternal(id);

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, reward => reward.id);

    protected abstract override DungeonClearRewardElement ReadElement(RecordCodec codec);
}

public abstract class DungeonClearRewardElement : TableSetMember
{
    public enum Rank : byte { None, SSS, SS, S, A, B, C, D, E }

    static readonly string[] rankNames = ["", "SSS", "SS", "S", "A", "B", "C", "D", "E"];

    public int id;
    public Rank scoreRank;
    public long scoreThreshold;
    public long exp, jexp, money;
    public ItemCountPair[] itemInfos { get; } = [new(), new(), new(), new()];

    public string rankName => rankNames.ElementAtOrDefault((int)scoreRank) ?? "";
    public bool hasReward => exp > 0 || jexp > 0 || money > 0 || itemInfos.Any(item => item.isValid);
}
