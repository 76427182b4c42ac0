/// <summary>Skills whose cooldown cannot be reduced, in ascending order.</summary>
public sealed class SkillCoolTimeReduceExcludeData : DataAbstract<SkillCoolTimeReduceExcludeElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    public bool IsExcludeSkill(int skillItemId) =>
        Array.BinarySearch(elements, new() { skillItemID = skillItemId }, Comparer<SkillCoolTimeReduceExcludeElement>.Create(
            (a, b) => a.skillItemID.CompareTo(b.skillItemID))) >= 0;
}

public struct SkillCoolTimeReduceExcludeElement : ITableRecord
{
    public int skillItemID;

    public void Fields(RecordCodec c) => c.I32(ref skillItemID, "SkillItems");
}
