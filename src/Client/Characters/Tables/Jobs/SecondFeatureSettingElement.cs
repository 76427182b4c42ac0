public sealed class SecondFeatureSettingElement : ITableRecord
{
    const int WideJobRevision = 5;

    public int jobId;
    public int unlockLevel;
    public ItemCount[] unlockItems = new ItemCount[5];
    public int[] masterSkillIDs = new int[6], masterSkillLevels = new int[6];

    /// <summary>Whether the job can also be unlocked with stones.</summary>
    public bool IsStoneUnlockOk;

    /// <summary>IDs of the jobs that must be mastered first; 0 for none.</summary>
    public int[] needMasterJobIDs = new int[2];

    /// <summary>ID of the item that unlocks the job even if other conditions are not met.</summary>
    public int forceUnlockItemNo;

    /// <summary>Items that are consumed to unlock the job: the amount of each, keyed by item ID.</summary>
    public Dictionary<int, int> unlockItemDict =>
        unlockItems.Where(needed => needed is { item: not 0, count: not 0 })
            .DistinctBy(needed => needed.item)
            .ToDictionary(needed => needed.item, needed => needed.count);

    public List<int> masterSkillIDList => [.. masterSkillIDs.Where(id => id != 0)];
    public List<int> masterSkillLevelList => [.. masterSkillLevels.Where(level => level != 0)];
    public List<int> needMasterJobIDList => [.. needMasterJobIDs.Where(id => id != 0)];

    public struct ItemCount
    {
        public int item, count;
    }

    public void Fields(RecordCodec c)
    {
        if (c.revision < WideJobRevision)
            c.U8(ref jobId, "Features");
        else
            c.Skip(1);
        c.I32(ref unlockLevel);
        c.Each(unlockItems, (c, ref needed) =>
        {
            c.I32(ref needed.item, "Items");
            c.I32(ref needed.count);
        });
        c.Each(masterSkillIDs, (c, ref id) => c.I32(ref id));
        c.Each(masterSkillLevels, (c, ref level) => c.I32(ref level));
        c.Bool(ref IsStoneUnlockOk);
        c.Skip(72);
        c.Each(needMasterJobIDs, (c, ref id) => c.I32(ref id, "Features"));
        if (c.revision >= WideJobRevision)
            c.I32(ref jobId, "Features");
        c.I32(ref forceUnlockItemNo, "Items");
    }
}
