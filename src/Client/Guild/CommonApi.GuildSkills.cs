using System.Globalization;

// Requests for guild skills, guild levels and guild styles (bonuses that a guild activates for some days).
public partial class CommonApi
{
    public static TaskHandle LerningGuildSkillStart(Action<ServerApiResult> dst, int skill_no) =>
        Ask<LerningGuildSkillRespons>(dst, new LerningGuildSkillRequest(skill_no));

    public static TaskHandle GuildSkillListStart(Action<GuildSkillInfo[]> dst) =>
        NetManager.inst.ExchangePacket<GuildSkillListResponse>(reply => dst(reply.infoS!), new GuildSkillListRequest());

    /// <summary>Activates a guild skill for a number of seconds.</summary>
    public static TaskHandle GuildSkillUseStart(Action<ServerApiResult> dst, int skill_no, int enable_time) =>
        Ask<GuildSkillUseResponse>(dst, new GuildSkillUseRequest(skill_no, enable_time));

    public static TaskHandle GuildLevelUpCheckStart(Action<ServerApiResult, GuildLevelUpCheckInfo[]> dst) =>
        NetManager.inst.ExchangePacket<GuildLevelUpCheckResponse>(reply => dst(reply.result, reply.infoS!), new GuildLevelUpCheckRequest());

    public static TaskHandle GuildLevelUpStart(Action<ServerApiResult> dst) => Command(dst, "GuildLevelUp");

    public static TaskHandle GuildStyleListStart(Action<GuildStyleListResponse> dst) => NetManager.inst.ExchangePacket(dst, new GuildStyleListRequest());

    public static TaskHandle GuildStyleUseStart(Action<GuildStyleUseResponse> dst, int style_no, int day) =>
        NetManager.inst.ExchangePacket(dst, new GuildStyleUseRequest(style_no, day));

    /// <summary>
    /// Stops the automatic renewal of a guild style (a bonus that a guild activates for some days). It then ends when its time is up.
    /// </summary>
    public static TaskHandle GuildStyleCancelStart(Action<ServerApiResult> dst, int style_no) => Command(dst, "GuildStyleCancel", style_no);

    /// <summary>
    /// Requests the active guild style (a bonus for some days) that has this effect. Calls back with its ID, its level, and its two bonuses
    /// as fractions of 1.
    /// </summary>
    public static TaskHandle GuildStyleUseCheckStart(Action<int, int, float, float> dst, GuildStyleElement.EffectType effectType) =>
        GameCommandApi.CallCommand(answer => dst(int.Parse(answer[0], CultureInfo.InvariantCulture), int.Parse(answer[1], CultureInfo.InvariantCulture),
            (answer.TryInt(2) ?? 0) / 1000f, (answer.TryInt(3) ?? 0) / 1000f), "GuildStyleUseCheck", (int)effectType);
}
