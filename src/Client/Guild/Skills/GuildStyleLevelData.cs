/// <summary>Table of the levels that a guild can reach in a guild style, with the additional bonuses of each level.</summary>
public sealed class GuildStyleLevelData : DataParseAllListAbstract<int, GuildStyleLevelElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, level => level.style_no);

    public GuildStyleLevelElement? Find(int style_no, int current_exp) => Find(style_no, current_exp, out _, out _);

    /// <summary>Returns the guild's level in a guild style, and the progress to the next level.</summary>
    /// <param name="style_no">ID of the guild style.</param>
    /// <param name="current_exp">Total experience of the guild with this style.</param>
    /// <param name="restExp">Experience gained since the current level began; -1 at the last level.</param>
    /// <param name="nextExp">Experience needed from this level to the next; -1 at the last level.</param>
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

    /// <summary>Values that this level adds to the two bonuses of the guild style.</summary>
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
