using System.Globalization;

/// <summary>Table of the guild styles, called "traditions" in the game. Guilds activate them for some days to get their bonuses.</summary>
public sealed class GuildStyleData : DataParseAllDicAbstract<int, GuildStyleElement>
{
    public override bool Create(byte[]? bytes) => Create("GuildStyle", bytes, reader => reader.ReadInt(), ReadElement, style => style.style_no);

    public GuildStyleElement? Find(int style_no) => style_no < 1 ? null : FindInternal(style_no);
}

public sealed class GuildStyleElement : ITableRecord
{
    public enum EffectType : byte
    {
        None,
        MERCENARY,
        MERCHANT,
        INQUIRY,
        SELF_PROTECT,
        GUARD,
    }

    /// <summary>Another guild style, and the level in it that the guild must reach to unlock this style; 0 for none.</summary>
    public struct StyleUnlockInfo
    {
        public int style_no, style_lv;

        public override readonly string ToString() => $"{style_no}:{style_lv}";
    }

    public int style_no;
    public string style_name = "";

    /// <summary>Shortest and longest duration of the guild style in days.</summary>
    public int min_day, max_day;

    /// <summary>Price of the guild style per day, in guild points.</summary>
    public int base_cost;
    public EffectType effect_type;

    /// <summary>The two bonuses of the guild style, as fractions of 1.</summary>
    public float effect_value1, effect_value2;

    /// <summary>Description of the guild style, with placeholders for its two bonuses.</summary>
    public string style_description = "";
    public StyleUnlockInfo unlock_info;

    public void Fields(RecordCodec c)
    {
        c.I32(ref style_no);
        c.Str8(ref style_name, style_no, column: 1);
        c.I32(ref min_day);
        c.I32(ref max_day);
        c.I32(ref base_cost);
        c.U8(ref effect_type);
        c.F32(ref effect_value1);
        c.F32(ref effect_value2);
        c.Str16(ref style_description, style_no, column: 2);
        c.I32(ref unlock_info.style_no, "GuildStyle", "unlock_style");
        c.I32(ref unlock_info.style_lv, name: "unlock_level");
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"no:{style_no} name:{style_name} min:{min_day} max:{max_day} bcost:{base_cost} "
        + $"eftype:{effect_type} efval1:{effect_value1} efval2:{effect_value2} desc:{style_description} unlock:({unlock_info})");
}
