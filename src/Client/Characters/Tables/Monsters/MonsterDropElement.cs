public sealed class MonsterDropElement : ITableRecord
{
    public int monsterNo;
    public byte fieldType;
    public byte group;
    public int itemNo;
    public DropType dropType;
    public float dropRate;

    /// <summary>Level of the monsters to which this row applies; below 1 for any.</summary>
    public short mobLv;

    /// <summary>
    /// ID of the status values (<see cref="FieldMonsterStatusData"/>) that a monster must have for this row to apply; below 1 for any.
    /// </summary>
    public int mobStatusNo;

    public void Fields(RecordCodec c)
    {
        c.I32(ref monsterNo, "Monsters");
        c.U8(ref fieldType);
        c.U8(ref group);
        c.I32(ref itemNo, "Items");
        c.U8(ref dropType);
        c.F32(ref dropRate);
        c.I16(ref mobLv);
        c.I32(ref mobStatusNo, "FieldMonsterStatus");
    }

    public enum DropType : byte
    {
        Normal = 1,
        Mvp = 2,
    }
}
