/// <summary>Table of the monsters on each map.</summary>
public sealed class FieldMonsterData : DataParseRecordListAbstract<int, FieldMonsterElement>
{
    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => reader.ReadInt(), ReadElement, placement => placement.field_no);

    /// <summary>Positions of the monsters on a map, without those that are only summoned by other monsters.</summary>
    public List<FieldMonsterElement> Find(int field_no) => FindInternal(field_no).FindAll(placement => !placement.isCalled);

    public FieldMonsterElement? Find(int field_no, int mobNo) => Find(field_no).Find(placement => placement.monster_no == mobNo);

    /// <summary>IDs of all monsters that can appear on a map.</summary>
    public int[] GetMobNoListInField(int field_no) => [.. FindInternal(field_no).Select(placement => placement.monster_no).Distinct()];

    public int[] GetFieldListInMobNo(int mobNo) =>
        [.. GetEnumerable().Where(field => field.Value.Exists(placement => placement.monster_no == mobNo)).Select(field => field.Key)];
}
