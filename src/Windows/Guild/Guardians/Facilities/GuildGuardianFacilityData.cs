using static GuildGuardianFacilityElement;
using static GuildSkillElement;

namespace GELM;

/// <summary>Progress of all facilities that strengthen the guild's guardians.</summary>
public sealed class GuildGuardianFacilityData
{
    /// <summary>Progress of one facility.</summary>
    /// <param name="facilityType">Kind of the facility.</param>
    /// <param name="exp">Experience from the items that members have brought.</param>
    /// <param name="learnedFacilityElement">Level reached so far; null at the beginning.</param>
    /// <param name="possibleFacilityElementList">Further levels that the guild can reach now.</param>
    /// <param name="failedElement">First level whose conditions the guild does not meet yet.</param>
    public sealed record Contents(eType facilityType, long exp, GuildGuardianFacilityElement? learnedFacilityElement,
        List<GuildGuardianFacilityElement> possibleFacilityElementList, GuildGuardianFacilityElement? failedElement)
    {
        public GuildGuardianFacilityElement? nearestPossibleFacilityElement => possibleFacilityElementList.FirstOrDefault();

        /// <summary>Progress towards the next level in percent.</summary>
        public int percent => nearestPossibleFacilityElement is { } next ? GetPercent(exp, learnedFacilityElement?.exp_long ?? 0, next.exp_long)
            : learnedFacilityElement is null ? 0 : 100;
    }

    public List<Contents> contentsList { get; private set; } = [];

    public static int GetPercent(long exp, long from, long to) => (int)Math.Clamp(GetRate(exp, from, to) * 100, 0, 100);

    /// <summary>Progress between two levels, from 0 to 1. Levels that need the same experience are reached together.</summary>
    public static float GetRate(long exp, long from, long to) => to <= from ? 1 : Math.Clamp((float)(exp - from) / (to - from), 0, 1);

    public static bool HasRank(GuildInfo guild, GuildGuardianFacilityElement step) => guild.lv >= step.rank;

    public static bool HasSkill(GuildInfo guild, GuildGuardianFacilityElement step) =>
        step.check_skill_lv < 1 || GetGuildSkillLevel(guild, step.check_skill_type) >= step.check_skill_lv;

    public static int GetGuildSkillLevel(GuildInfo guild, SkillKind kind) => guild.LevelOf(kind) ?? 0;

    public void Init(GuildGuardianData data)
    {
        var table = GlobalResources.instance.guildGuardianFacilityData;
        contentsList = [.. table.typeIds.Select(type =>
        {
            var own = Array.Find(data.facilityDatas, facility => table.Find(facility.facility_no)?.type == type);
            var learned = table.Find(own.facility_no) is { } step && own.exp_long >= step.exp_long ? step : null;
            var ladder = table.GetListFromType(type);
            var next = ladder[(ladder.FindIndex(step => step == learned) + 1)..];
            var possible = next.TakeWhile(step => HasRank(data.guildInfo, step) && HasSkill(data.guildInfo, step)).ToList();
            return new Contents(type, own.exp_long, learned, possible, next.ElementAtOrDefault(possible.Count));
        })];
    }
}
