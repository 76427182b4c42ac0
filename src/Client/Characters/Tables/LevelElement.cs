public sealed class LevelElement : ITableRecord
{
    public short level;
    public long exp;
    public int version;
    public long nextExp;

    public void Fields(RecordCodec c)
    {
        c.I16(ref level);
        c.Skip(12);
        c.I64(ref exp);
        c.I32(ref version);
        c.I64(ref nextExp);
    }
}
