/// <summary>Which monsters live in which field.</summary>
public sealed class FieldMonsterData : DataParseRecordListAbstract<int, FieldMonsterElement>
{
    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => reader.ReadInt(), ReadElement, placement => placement.field_no);

    public List<FieldMonsterElement> Find(int field_no) => FindInternal(field_no);
    public List<FieldMonsterElement> GetMobsInField(int field_no) => FindInternal(field_no);
    public FieldMonsterElement? Find(int field_no, int mobNo) => Find(field_no).Find(placement => placement.monster_no == mobNo);
    public int[] GetMobNoListInField(int field_no) => [.. Find(field_no).Select(placement => placement.monster_no).Distinct()];

    public int[] GetFieldListInMobNo(int mobNo) =>
        [.. GetEnumerable().Where(field => field.Value.Exists(placement => placement.monster_no == mobNo)).Select(field => field.Key)];
}
