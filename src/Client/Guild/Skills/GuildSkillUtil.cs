using System.Collections;
using System.Globalization;
using static GuildSkillElement.SkillKind;
using static GuildSkillElement;
using static StringTable.TableData;

/// <summary>Effects and prices of guild skills. The server uses the same rules.</summary>
public static class GuildSkillUtil
{
    const int MinutesOfHour = 60;

    /// <summary>Whether the skill's effect and price grow with the number of members.</summary>
    public static bool IsNewVersion(GuildSkillElement element) => element.effect_kind > SkillKind.GUARDIAN;

    /// <summary>Whether the skill's effect only counts the members who are online.</summary>
    public static bool IsLoginNumUseSkill(GuildSkillElement element) => element.effect_kind is SkillKind.AC_VAR_EXP or SkillKind.AC_VAR_ST;

    public static long GetSkillUseDP(GuildSkillElement element, int effectiveNum) => element.use_cost_point * effectiveNum;

    /// <summary>Choices for the duration of a skill, in hours.</summary>
    public static List<int> GetGuildSkillEnableTimeList() => GetGuildSkillEnableTimeList(GlobalResources.instance);

    public static List<int> GetGuildSkillEnableTimeList(GlobalResources tables) => [.. tables.constData.guildSkillEnableTimes];

    public static List<string> ConvertToTimeText(List<int> timeTable) => timeTable.ConvertAll(hours => $"{hours}{StringTable.GetStringTable(GuildSkillMenuUI21)}");

    public static string GetRemainTimeText(int minutes) => minutes < MinutesOfHour
        ? StringTable.GetStringTable(GuildSkillMenuUI10, minutes)
        : StringTable.GetStringTable(GuildSkillMenuUI20, minutes / MinutesOfHour + 1);

    /// <summary>
    /// Additional price that merchants pay players for items while a guild skill is active, as a fraction of the usual price.
    /// </summary>
    public static float SellUpRate(GuildSkillElement skill, int counted) => skill.effect_valueToFloat * counted * 0.01f;

    /// <summary>Returns the price that merchants pay for an item, increased by this fraction.</summary>
    public static long PriceWith(float rate, long price) => (long)Math.Ceiling((double)(1 + rate) * price);

    /// <summary>Calls back with the additional price that merchants pay players for items now, as a fraction of the usual price.</summary>
    public static IEnumerator GetSellUpSkillStatus(Action<float> callback)
    {
        GuildSkillInfo[]? skills = null;
        yield return CommonApi.GuildSkillListStart(reply => skills = reply);
        if (skills is null)
            yield break;
        var rate = 0f;
        foreach (var skill in skills)
        {
            if (skill.enable_time > Clock.LocalTime.UtcDateTime
                && GlobalResources.instance.guildSkillData.Find(skill.skill_no) is { effect_kind: SkillKind.AC_VAR_MOB } element)
                rate = SellUpRate(element, skill.member_cnt);
        }
        if (PlayerController.inst.guildNo != 0)
            yield return CommonApi.GuildStyleUseCheckStart((_, _, share, _) => rate += share, GuildStyleElement.EffectType.MERCHANT);
        callback(rate);
    }

    // Texts about guild skills, for use in windows.

    /// <summary>
    /// Returns the effect of a skill as text. The effect grows with the number of members, which is the second parameter.
    /// </summary>
    public static string GetSkillEffectValue(GuildSkillElement element, int effectiveNum)
    {
        var value = element.effect_valueToFloat * effectiveNum;
        return element.effect_kind switch
        {
            // Rounds the value down, because characters can only gain whole status points.
            AC_VAR_ST => $"{Text(GuildSkillMenuUI14)}:{((int)value).ToString("+#,0;-#,0;0", CultureInfo.InvariantCulture)}",
            AC_VAR_EXP or AC_VAR_PC or AC_VAR_MOB or AC_VAR_MOB2 or AC_VAR_PC2 =>
                $"{Text(GuildSkillMenuUI13)}:{value.ToString("+0.00;-0.00;0.00", CultureInfo.InvariantCulture)}%",
            _ => "",
        };
    }

    public static string GetSkillEffectText(GuildSkillElement.SkillKind kind) => kind switch
    {
        AC_VAR_EXP => Text(GuildSkillMenuUI15),
        AC_VAR_ST => Text(GuildSkillMenuUI16),
        AC_VAR_PC => Text(GuildSkillMenuUI17),
        AC_VAR_MOB => Text(GuildSkillMenuUI18),
        AC_VAR_MOB2 => Text(GuildSkillMenuUI24),
        AC_VAR_PC2 => Text(GuildSkillMenuUI23),
        _ => "",
    };

    /// <summary>Full description of a guild skill whose effect grows with the number of members.</summary>
    public static string GetDescriptionOfUsedSkill(GuildSkillElement element, int effectiveNum, int guildLv, long guildPoint, bool isLearn)
    {
        var lines = new List<string>();
        if (effectiveNum > 0)
            lines.AddRange([StringTable.GetStringTable(GuildSkillMenuUI4, Marked(GetSkillUseDP(element, effectiveNum), guildPoint)), ""]);
        if (CostOf(element, guildLv, isLearn) is { } cost)
            lines.AddRange([$"{Text(isLearn ? GuildSkillDetailUI7 : GuildSkillDetailUI4)}:{Marked(cost, guildPoint)}", ""]);
        lines.Add(GetSkillEffectText(element.effect_kind));
        if (effectiveNum > 0)
            lines.Add(GetSkillEffectValue(element, effectiveNum));
        return string.Join('\n', [.. lines, "", element.skill_description]);
    }

    /// <summary>Full description of a guild skill whose effect does not depend on the number of members.</summary>
    public static string GetDescriptionOfOldType(GuildSkillElement element, int guildLv, long guildPoint, int loginNum, bool isLearn)
    {
        var text = "";
        if (isLearn && element.skill_type == GuildSkillElement.SkillType.Active)
            text = StringTable.GetStringTable(GuildSkillMenuUI4, Marked(element.use_cost_point, guildPoint)) + "\n"
                + StringTable.GetStringTable(GuildSkillMenuUI3,
                    NeedText.Mark($"{loginNum}", loginNum >= element.available_loguin_num), element.available_loguin_num) + "\n\n";
        if (CostOf(element, guildLv, isLearn) is { } cost)
            text += $"{Text(isLearn ? GuildSkillDetailUI7 : GuildSkillDetailUI4)}:{Marked(cost, guildPoint)}\n\n";
        return text + element.skill_description;
    }

    /// <summary>Price of the skill's next level; null if there is none, or if the guild's own level is too low for it.</summary>
    static long? CostOf(GuildSkillElement element, int guildLv, bool isLearn)
    {
        var next = isLearn ? GlobalResources.instance.guildSkillData.Find(element.effect_kind, element.effect_level + 1) : element;
        return guildLv >= next?.learn_guild_lv ? next.cost_point : null;
    }

    static string Marked(long cost, long points) => NeedText.Mark($"{cost:#,0}", points >= cost);

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
