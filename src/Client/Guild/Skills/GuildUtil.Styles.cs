using System.Globalization;

// Levels and bonuses of guild styles, which a guild activates for some days.
public static partial class GuildUtil
{
    public static GuildStyleStatusInfo? GetGuildStyleStatusInfo(GuildStyleStatusInfo[] styleStatusInfo, GuildStyleElement guildStyle) =>
        Array.FindIndex(styleStatusInfo, status => status.style_no == guildStyle.style_no) is >= 0 and var at ? styleStatusInfo[at] : null;

    /// <summary>Returns the guild's level in a guild style, and the progress to the next level.</summary>
    public static void CalcStyleLevelInfo(int styleNo, int currentExp, out int styleLv, out int nowExp, out int nextExp) =>
        CalcStyleLevelInfo(styleNo, currentExp, GlobalResources.instance, out styleLv, out nowExp, out nextExp);

    public static void CalcStyleLevelInfo(int styleNo, int currentExp, GlobalResources tables, out int styleLv, out int nowExp, out int nextExp) =>
        styleLv = tables.guildStyleLevelData.Find(styleNo, currentExp, out nowExp, out nextExp)?.style_lv ?? 1;

    /// <summary>Whether a guild can choose a guild style. Some styles require a certain level in another style.</summary>
    public static bool isEnableGuildStyle(GuildStyleElement? guildStyle, GuildStyleStatusInfo[] styleStatusInfo) =>
        isEnableGuildStyle(guildStyle, styleStatusInfo, GlobalResources.instance);

    public static bool isEnableGuildStyle(GuildStyleElement? guildStyle, GuildStyleStatusInfo[] styleStatusInfo, GlobalResources tables)
    {
        if (guildStyle is null)
            return false;
        if (tables.guildStyleData.Find(guildStyle.unlock_info.style_no) is not { } earlier)
            return true;
        CalcStyleLevelInfo(earlier.style_no, GetGuildStyleStatusInfo(styleStatusInfo, earlier)?.exp ?? 0, tables, out var level, out _, out _);
        return level >= guildStyle.unlock_info.style_lv;
    }

    /// <summary>Returns the description of a guild style, with the bonuses at the guild's level.</summary>
    public static string CreateGuildStyleDescription(GuildStyleElement? guildStyle, GuildStyleStatusInfo? styleStatus)
    {
        if (guildStyle is null)
            return "";
        var (first, second) = GetStyleValues(guildStyle, styleStatus?.exp ?? 0, GlobalResources.instance);
        return string.Format(CultureInfo.InvariantCulture, guildStyle.style_description, Percent(first), Percent(second));
    }

    /// <summary>Returns the two bonuses of a guild style at this experience, as fractions of 1.</summary>
    public static (float first, float second) GetStyleValues(GuildStyleElement style, int currentExp, GlobalResources tables)
    {
        var level = tables.guildStyleLevelData.Find(style.style_no, currentExp);
        return (style.effect_value1 + (level?.effect_bonus1 ?? 0), style.effect_value2 + (level?.effect_bonus2 ?? 0));
    }

    /// <summary>
    /// Returns a text with the names and levels of guild skills. The header is put before each skill, the footer after it.
    /// </summary>
    public static string ConvertGuildSkillString(IEnumerable<int>? guildSkillNo, string header, string footer) =>
        string.Concat((guildSkillNo ?? []).Select(GlobalResources.instance.guildSkillData.Find)
            .OfType<GuildSkillElement>()
            .Select(skill => header + skill.NameWithLevel + footer));

    static int Percent(float share) => (int)MathF.Round(share * 100);
}
