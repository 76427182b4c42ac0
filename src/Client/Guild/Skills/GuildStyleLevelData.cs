/// <summary>How much more a style gives the better a guild knows it, from its first level on.</summary>
public sealed class GuildStyleLevelData : DataParseAllListAbstract<int, GuildStyleLevelElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, level => level.style_no);

    public GuildStyleLevelElement? Find(int style_no, int current_exp) => Find(style_no, current_exp, out _, out _);

    /// <param name="style_no">The style.</param>
    /// <param name="current_exp">What the guild has learned of it.</param>
    /// <param name="restExp">How much of that belongs to this level; -1 when there is no next one.</param>
    /// <param name="nextExp">How much the whole level takes; -1 when there is no next one.</param>
    public GuildStyleLevelElement? Find(int style_no, int current_exp, out int restExp, out int nextExp)
    {
        restExp = -1;
        nextExp = -1;
        var levels = style_no < 1 ? [] : FindInternal(style_no);
        if (levels.Count == 0)
            return null;
        var at = Math.Max(levels.FindLastIndex(level => level.need_exp <= current_exp), 0);
        if (at + 1 < levels.Count)
        {
            restExp = current_exp - levels[at].need_exp;
            nextExp = levels[at + 1].need_exp - levels[at].need_exp;
        }
        return levels[at];
    }
}

public sealed class GuildStyleLevelElement : ITableRecord
{
    public int style_no;
    public int style_lv;
    public int need_exp;

    /// <summary>Added to what the style gives.</summary>
    public float effect_bonus1, effect_bonus2;

    public void Fields(RecordCodec c)
    {
        c.I32(ref style_no, "GuildStyle");
        c.I32(ref style_lv);
        c.I32(ref need_exp);
        c.F32(ref effect_bonus1);
        c.F32(ref effect_bonus2);
    }

    public override string ToString() => FormattableString.Invariant($"no:{style_no} lv:{style_lv} exp:{need_exp} efbonus1:{effect_bonus1} efbonus2:{effect_bonus2}");
}
