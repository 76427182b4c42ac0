/// <summary>How guardians grow, from experience 0 on.</summary>
public sealed class GuardianLevelsData : DataAbstract<GuardianLevelsElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    /// <summary>The level that so much experience reaches.</summary>
    public GuardianLevelsElement? Find(long exp) => FindLastInternal(level => level.exp <= exp);

    public GuardianLevelsElement? FindFromLevel(int level) => FindInternal(row => row.level == level);

    public int GetMaxStatusPoint() => elements.Length == 0 ? 0 : elements[^1].point;
}

public sealed class GuardianLevelsElement : ITableRecord
{
    public short level;

    /// <summary>All the status points that a guardian of this level can spend.</summary>
    public int point;

    /// <summary>Where the level begins.</summary>
    public long exp;

    public void Fields(RecordCodec c)
    {
        c.I16(ref level);
        c.Skip(4);
        c.I32(ref point);
        c.I64(ref exp);
    }
}
