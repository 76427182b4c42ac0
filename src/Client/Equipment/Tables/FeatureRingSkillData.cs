/// <summary>Table of the skills that characters can use while they wear a job ring.</summary>
public sealed class FeatureRingSkillData : DataParseRecordListAbstract<int, FeatureRingSkillElement>
{
    int[]? _featureNos;

    /// <summary>IDs of the jobs for which there are job rings.</summary>
    public int[] featureNos => _featureNos ??= [.. values.Where(row => row.itemElement is not null).Select(row => row.featureTypeId).Distinct()];

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, row => row.itemNo);

    public List<FeatureRingSkillElement> Find(int itemNo) => FindInternal(itemNo);
    public FeatureRingSkillElement? FindBySkillItem(int skillItemNo) => FindInternal(row => row.skillItemNo == skillItemNo);

    protected override void ClearStore()
    {
        base.ClearStore();
        _featureNos = null;
    }
}

public sealed class FeatureRingSkillElement : TableSetMember, ITableRecord
{
    public int itemNo, skillItemNo;

    public ItemElement? itemElement => field ??= tables.itemData.Find(itemNo);
    public SkillItemElement? skillItemElement => field ??= tables.skillItemData.Find(skillItemNo);

    /// <summary>ID of the job to which the ring belongs.</summary>
    public int featureTypeId => itemElement?.generalValue1 ?? 0;

    public void Fields(RecordCodec c)
    {
        c.I32(ref itemNo, "Items");
        c.I32(ref skillItemNo, "SkillItems");
    }
}
