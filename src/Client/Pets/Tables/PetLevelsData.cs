/// <summary>
/// Table of the experience needed for each pet level. It contains several level curves, because pets grow at different speeds.
/// </summary>
public sealed class PetLevelsData : DataParseRecordListAbstract<int, PetLevelsElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShort(), ReadElement, level => level.level);

    /// <summary>Returns a level of a level curve; null if the curve does not have this level.</summary>
    public PetLevelsElement? Find(int table_no, int lv)
    {
        foreach (var level in FindInternal(lv))
        {
            if (level.table_no == table_no)
                return level;
        }
        return null;
    }
}

public sealed class PetLevelsElement : ITableRecord
{
    public int table_no, level;

    /// <summary>Total experience at which this level is reached.</summary>
    public int total_exp;
    public int point;

    public void Fields(RecordCodec c)
    {
        c.I16(ref level);
        c.I32(ref total_exp);
        c.I32(ref point);
        c.I32(ref table_no);
    }
}
