/// <summary>Table of the monsters in each field.</summary>
public sealed class FieldMonsterData : DataParseRecordListAbstract<int, FieldMonsterElement>
{
    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => reader.ReadInt(), ReadElement, placement => placement.field_no);

    /// <summary>Places of monsters in a field, without monsters that appear only when others call them.</summary>
    public List<FieldMonsterElement> Find(int field_no) => FindInternal(field_no).FindAll(placement => !placement.isCalled);

    public FieldMonsterElement? Find(int field_no, int mobNo) => Find(field_no).Find(placement => placement.monster_no == mobNo);

    /// <summary>Numbers of all monsters that can appear in a field.</summary>
    public int[] GetMobNoListInField(int field_no) => [.. FindInternal(field_no).Select(placement => placement.monster_no).Distinct()];

    public int[] GetFieldListInMobNo(int mobNo) =>
        [.. GetEnumerable().Where(field => field.Value.Exists(placement => placement.monster_no == mobNo)).Select(field => field.Key)];
}
