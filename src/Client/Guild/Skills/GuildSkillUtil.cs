using System.Collections;
using System.Globalization;
using SystemExtension.GameNumber;
using static GuildSkillElement;
using static StringTable.TableData;

/// <summary>What the skills of a guild do and cost. The server asks the same rules.</summary>
public static partial class GuildSkillUtil
{
    const string EnableTime = "GuildSkillEnableTime";
    const int MinutesOfHour = 60;

    /// <summary>Whether it does and costs the more, the more members count.</summary>
    public static bool IsNewVersion(GuildSkillElement element) => element.effect_kind > SkillKind.GUARDIAN;

    /// <summary>Whether only those members count who are there.</summary>
    public static bool IsLoginNumUseSkill(GuildSkillElement element) => element.effect_kind is SkillKind.AC_VAR_EXP or SkillKind.AC_VAR_ST;

    public static long GetSkillUseDP(GuildSkillElement element, int effectiveNum) => element.use_cost_point * effectiveNum;

    /// <summary>For how many hours a skill can be switched on.</summary>
    public static List<int> GetGuildSkillEnableTimeList() => GetGuildSkillEnableTimeList(GlobalResources.instance);

    public static List<int> GetGuildSkillEnableTimeList(GlobalResources tables)
    {
        var hours = new List<int>();
        foreach (var row in tables.constData.FindList(EnableTime))
        {
            if (int.TryParse(row.value[0], NumberStyles.Integer, CultureInfo.InvariantCulture, out var time))
                hours.Add(time);
        }
        return hours;
    }

    public static List<string> ConvertToTimeText(List<int> timeTable) => timeTable.ConvertAll(hours => $"{hours}{StringTable.GetStringTable(GuildSkillMenuUI21)}");

    public static string GetRemainTimeText(int minutes) => minutes < MinutesOfHour
        ? StringTable.GetStringTable(GuildSkillMenuUI10, minutes)
        : StringTable.GetStringTable(GuildSkillMenuUI20, minutes / MinutesOfHour + 1);

    /// <summary>How much more merchants pay while a skill works, as a share of the price.</summary>
    public static float SellUpRate(GuildSkillElement skill, int counted) => skill.effect_valueToFloat * counted * 0.01f;

    /// <summary>What merchants pay for a thing when they pay so much more.</summary>
    public static long PriceWith(float rate, long price) => (long)Math.Ceiling((double)(1 + rate) * price);

    /// <summary>Tells how much more merchants pay now, as a share of the price.</summary>
    public static IEnumerator GetSellUpSkillStatus(Action<float> callback)
    {
        GuildSkillInfo[]? skills = null;
        yield return CommonApi.GuildSkillListStart(reply => skills = reply);
        if (skills is null)
            yield break;
        var rate = 0f;
        foreach (var skill in skills)
        {
            if (skill.enable_time > Clock.LocalTime.DateTime
                && GlobalResources.instance.guildSkillData.Find(skill.skill_no) is { effect_kind: SkillKind.AC_VAR_MOB } element)
                rate = SellUpRate(element, skill.member_cnt);
        }
        if (PlayerController.inst.guildNo != 0)
            yield return CommonApi.GuildStyleUseCheckStart((_, _, share, _) => rate += share, GuildStyleElement.EffectType.MERCHANT);
        callback(rate);
    }
}
