/// <summary>Table of the rewards for completing a given number of achievements or quests in one group.</summary>
public sealed class AchieveQuotaData : DataAbstract<AchieveQuotaElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    public AchieveQuotaElement? Find(int id) => FindInternal(quota => quota.id == id);
}

public sealed class AchieveQuotaElement : ITableRecord
{
    public int id;
    public int groupNo;
    public int clearCount;
    public readonly ItemCountPair[] rewardItems = [new(), new(), new()];

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref groupNo);
        c.I32(ref clearCount);
        c.Each(rewardItems, ItemCountPair.Fields);
    }
}
