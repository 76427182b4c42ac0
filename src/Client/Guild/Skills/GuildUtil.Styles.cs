using System.Globalization;

// Ways in which a guild lives for some days.
public static partial class GuildUtil
{
    public static GuildStyleStatusInfo? GetGuildStyleStatusInfo(GuildStyleStatusInfo[] styleStatusInfo, GuildStyleElement guildStyle) =>
        Array.FindIndex(styleStatusInfo, status => status.style_no == guildStyle.style_no) is >= 0 and var at ? styleStatusInfo[at] : null;

    /// <summary>How well a guild knows a style, and how far it is from the next level.</summary>
    public static void CalcStyleLevelInfo(int styleNo, int currentExp, out int styleLv, out int nowExp, out int nextExp) =>
        styleLv = GlobalResources.instance.guildStyleLevelData.Find(styleNo, currentExp, out nowExp, out nextExp)?.style_lv ?? 1;

    /// <summary>Whether a guild knows the style well enough that comes before it.</summary>
    public static bool isEnableGuildStyle(GuildStyleElement? guildStyle, GuildStyleStatusInfo[] styleStatusInfo)
    {
        if (guildStyle is null)
            return false;
        if (GlobalResources.instance.guildStyleData.Find(guildStyle.unlock_info.style_no) is not { } earlier)
            return true;
        CalcStyleLevelInfo(earlier.style_no, GetGuildStyleStatusInfo(styleStatusInfo, earlier)?.exp ?? 0, out var level, out _, out _);
        return level >= guildStyle.unlock_info.style_lv;
    }

    /// <summary>Says what a style gives to a guild that knows it so well.</summary>
    public static string CreateGuildStyleDescription(GuildStyleElement? guildStyle, GuildStyleStatusInfo? styleStatus)
    {
        if (guildStyle is null)
            return "";
        var level = GlobalResources.instance.guildStyleLevelData.Find(guildStyle.style_no, styleStatus?.exp ?? 0);
        var first = Percent(guildStyle.effect_value1 + (level?.effect_bonus1 ?? 0));
        return guildStyle is { effect_value1: > 0, effect_value2: > 0 }
            ? string.Format(CultureInfo.InvariantCulture, guildStyle.style_description, first, Percent(guildStyle.effect_value2 + (level?.effect_bonus2 ?? 0)))
            : string.Format(CultureInfo.InvariantCulture, guildStyle.style_description, first);
    }

    /// <summary>The names of skills, each between two texts.</summary>
    public static string ConvertGuildSkillString(IEnumerable<int>? guildSkillNo, string header, string footer) =>
        string.Concat((guildSkillNo ?? []).Select(GlobalResources.instance.guildSkillData.Find).OfType<GuildSkillElement>().Select(skill => header + skill.skill_name + footer));

    static int Percent(float share) => (int)MathF.Round(share * 100);
}
