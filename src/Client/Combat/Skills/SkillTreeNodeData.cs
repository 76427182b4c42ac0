/// <summary>Table of the skills in each job's skill tree.</summary>
public sealed class SkillTreeNodeData : DataParseAllListAbstract<int, SkillTreeNodeElement>
{
    /// <summary>
    /// The last argument makes jobNo the key of a row, so Find(jobNo) returns the nodes of one job.
    /// </summary>
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, node => node.jobNo);

    public List<SkillTreeNodeElement> Find(int jobNo) => FindInternal(jobNo);
    public SkillTreeNodeElement? FindBySkillItemNo(int skillItemNo) => FindInternal(node => node.skillItem?.skill_item_no == skillItemNo);
}

public sealed class SkillTreeNodeElement : TableSetMember, ITableRecord
{
    const int WideJobRevision = 2;

    public int jobNo, skillItemNo, skillCategoryNo;

    /// <summary>
    /// Keeps the item after the first successful lookup. A null result is not kept, so the next
    /// access searches again.
    /// </summary>
    public SkillItemElement? skillItem => field ??= tables.skillItemData.Find(skillItemNo);

    public void Fields(RecordCodec c)
    {
        // Before revision 2 the job number is the record's first byte. From revision 2 on that
        // byte is skipped, and the number follows as a 32-bit integer at the end.
        if (c.revision < WideJobRevision)
            c.U8(ref jobNo, "Features");
        else
            c.Skip(1);
        c.I32(ref skillItemNo, "SkillItems");
        c.Skip(18);
        if (c.More)
            c.U8(ref skillCategoryNo);
        if (c.revision >= WideJobRevision)
            c.I32(ref jobNo, "Features");
    }
}
