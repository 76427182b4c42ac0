/// <summary>Table of guardian levels. The first level begins at experience 0.</summary>
public sealed class GuardianLevelsData : DataAbstract<GuardianLevelsElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    /// <summary>Returns the level of a guardian that has this experience.</summary>
    public GuardianLevelsElement? Find(long exp) => FindLastInternal(level => level.exp <= exp);

    public GuardianLevelsElement? FindFromLevel(int level) => FindInternal(row => row.level == level);

    public int GetMaxStatusPoint() => elements.Length == 0 ? 0 : elements[^1].point;
}

public sealed class GuardianLevelsElement : ITableRecord
{
    public short level;

    /// <summary>Total status points of a guardian at this level.</summary>
    public int point;

    /// <summary>Experience at which the level begins.</summary>
    public long exp;

    public void Fields(RecordCodec c)
    {
        c.I16(ref level);
        c.Skip(4);
        c.I32(ref point);
        c.I64(ref exp);
    }
}
