public sealed class FieldMonsterStatusElement : ITableRecord
{
    public int mobstatus_no;
    public byte monsteraction_no;
    public short monsterLv;
    public int exp;
    public int jexp;
    public int money;
    public int combatRank;

    public void Fields(RecordCodec c)
    {
        c.I32(ref mobstatus_no);
        c.U8(ref monsteraction_no);
        c.I16(ref monsterLv);
        c.Skip(8);
        c.Skip(5 * (c.buildVersion >= 6 ? TypeSize.INT_SIZE : TypeSize.SHORT_SIZE));
        c.Skip(6 * TypeSize.INT_SIZE);
        c.I32(ref exp);
        c.I32(ref jexp);
        c.I32(ref money);
        c.Skip(6 * TypeSize.INT_SIZE);
        c.I32(ref combatRank);
    }
}
