/// <summary>Table of the experience for each level. It holds several curves for different pets.</summary>
public sealed class PetLevelsData : DataParseRecordListAbstract<int, PetLevelsElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShort(), ReadElement, level => level.level);

    /// <summary>Finds a level of a curve; null after its last level.</summary>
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
