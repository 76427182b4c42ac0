using System.Collections;
using ServerAPI = Morvik.ServerAPI;

namespace GELM.Siege;

/// <summary>What a window knows of sieges: when they are, which guilds stand together, and who holds the forts. It is forgotten with the window.</summary>
/// <param name="npcElement">Who opened the window; none when nobody did.</param>
public sealed partial class SiegeData(NPCElement? npcElement)
{
    readonly KeptFetch<int, GuildInfoGetRespons> guilds = new((no, keep) => ServerAPI.GuildInfo(keep, no, true, false, true));
    readonly KeptFetch<int, SiegeGetAllianceInfoResponse> alliances = new((no, keep) => ServerAPI.AllianceInfo(keep, no));
    readonly KeptFetch<int, SiegeGetAllianceGuildResponse> allies = new((no, keep) => ServerAPI.AllianceMemberInfo(keep, no));
    SiegeTimeTableElement? _siegeTimeTableElement;

    /// <summary>What the player may do for his guild and its alliance.</summary>
    /// <param name="isGuildMaster">He is the master of his guild.</param>
    /// <param name="isSubMaster">He is one of its deputies.</param>
    /// <param name="isLeaderGuild">His guild leads its alliance.</param>
    public readonly record struct Licence(bool isGuildMaster, bool isSubMaster, bool isLeaderGuild)
    {
        public bool speaksForGuild => isGuildMaster || isSubMaster;
        public bool speaksForAlliance => speaksForGuild && isLeaderGuild;
    }

    /// <summary>How many guilds an alliance can hold.</summary>
    public static int maxAllianceMemberCount => Constants.siegeAllianceMaxCount;

    /// <summary>In the last minutes of a siege nobody is let in any more.</summary>
    public static int nonEntryTime => Constants.siegeNonEntryTime;

    /// <summary>For so many seconds nobody attacks a fort that has just changed hands.</summary>
    public static int resiegeIntervalTime => Constants.siegeBattleCooltimeSec;

    public NPCElement? npcElement { get; } = npcElement;

    /// <summary>The siege that runs, or else the next one.</summary>
    public SiegeTimeTableElement? siegeTimeTableElement =>
        _siegeTimeTableElement ??= GlobalResources.instance.siegeTimeTableData.FindMostRecent(SceneManager.serverTimeManager.EmulationTime);

    public bool inSession => siegeTimeTableElement?.Holds(SceneManager.serverTimeManager.EmulationTime) is true;

    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>Calls back with a guild; 0 is the own one. None when the answer is lost.</summary>
    public IEnumerator GuildInfo(Action<GuildInfoGetRespons?> dst, int guildNo, bool forceUpdate = false) => Get(guilds, dst, guildNo, forceUpdate);

    /// <summary>Calls back with an alliance; 0 is that of the own guild.</summary>
    public IEnumerator AllianceInfo(Action<SiegeGetAllianceInfoResponse?> dst, int allianceNo, bool forceUpdate = false) =>
        Get(alliances, dst, allianceNo, forceUpdate);

    /// <summary>Calls back with the guilds of an alliance; 0 is that of the own guild.</summary>
    public IEnumerator AllianceMembersInfo(Action<AllianceData[]> dst, int allianceNo, bool forceUpdate = false) =>
        Get(allies, reply => dst(reply?.infoS ?? []), allianceNo, forceUpdate);

    /// <summary>Calls back with the alliances that look for guilds, all of them or those of a guild.</summary>
    public static IEnumerator RecruitAllianceList(Action<AllianceData[]> dst, string guildName)
    {
        AllianceData[] found = [];
        if (guildName.Length == 0)
            yield return ServerAPI.RecruitAllianceList(reply => found = reply.infoS!);
        else
            yield return ServerAPI.RecruitAllianceList(reply => found = reply.infoS!, guildName);
        dst(Array.FindAll(found, alliance => alliance.delete_flg <= 0));
    }

    public static int GetAllianceCapacity(SiegeGetAllianceInfoResponse? alliance) => alliance is null ? 0 : maxAllianceMemberCount - alliance.info.alliance_cnt;

    public static Licence GetLicence(GuildInfoGetRespons? guild, SiegeGetAllianceInfoResponse? alliance)
    {
        if (guild is not { info.guild_no: > 0 })
            return default;
        var own = PlayerController.inst.playerNo;
        var isDeputy = Array.Exists(guild.member_infoS!, member => member.charactor_no == own && member.sub_leader_flg == GuildMemberInfo.Deputy);
        return new(guild.info.leader_no == own, isDeputy, alliance?.info.guild_no == guild.info.guild_no);
    }

    // One question at a time: most answers do not say whom they are about.
    static IEnumerator Get<T>(KeptFetch<int, T> kept, Action<T?> dst, int no, bool forceUpdate) where T : class
    {
        if (forceUpdate)
            kept.Forget(no);
        return kept.GetInTurn(dst, no);
    }
}
