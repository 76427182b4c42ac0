using System.Collections;
using ServerAPI = Morvik.ServerAPI;

namespace GELM.Siege;

/// <summary>Data about sieges, alliances and forts, kept until the window closes.</summary>
/// <param name="npcElement">NPC who opened the window; null if it was opened in another way.</param>
public sealed partial class SiegeData(NPCElement? npcElement)
{
    readonly KeptFetch<int, GuildInfoGetRespons> guilds = new((no, keep) => ServerAPI.GuildInfo(keep, no, true, false, true));
    readonly KeptFetch<int, SiegeGetAllianceInfoResponse> alliances = new((no, keep) => ServerAPI.AllianceInfo(keep, no));
    readonly KeptFetch<int, SiegeGetAllianceGuildResponse> allies = new((no, keep) => ServerAPI.AllianceMemberInfo(keep, no));
    SiegeTimeTableElement? _siegeTimeTableElement;

    /// <summary>The player's rights in the guild and its alliance.</summary>
    /// <param name="isGuildMaster">Whether the player is the guild's master.</param>
    /// <param name="isSubMaster">Whether the player is one of the guild's deputies.</param>
    /// <param name="isLeaderGuild">Whether the guild leads its alliance.</param>
    public readonly record struct Licence(bool isGuildMaster, bool isSubMaster, bool isLeaderGuild)
    {
        public bool speaksForGuild => isGuildMaster || isSubMaster;
        public bool speaksForAlliance => speaksForGuild && isLeaderGuild;
    }

    /// <summary>Highest number of guilds in an alliance.</summary>
    public static int maxAllianceMemberCount => Constants.siegeAllianceMaxCount;

    /// <summary>Minutes before the end of a siege in which nobody may enter any more.</summary>
    public static int nonEntryTime => Constants.siegeNonEntryTime;

    /// <summary>Seconds during which a fort cannot be attacked after it has changed hands.</summary>
    public static int resiegeIntervalTime => Constants.siegeBattleCooltimeSec;

    public NPCElement? npcElement { get; } = npcElement;

    /// <summary>The current siege, or else the next one.</summary>
    public SiegeTimeTableElement? siegeTimeTableElement =>
        _siegeTimeTableElement ??= GlobalResources.instance.siegeTimeTableData.FindMostRecent(SceneManager.serverTimeManager.EmulationTime);

    public bool inSession => siegeTimeTableElement?.Holds(SceneManager.serverTimeManager.EmulationTime) is true;

    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>Calls back with a guild; 0 is the player's own one. The result is null if the server does not answer.</summary>
    public IEnumerator GuildInfo(Action<GuildInfoGetRespons?> dst, int guildNo, bool forceUpdate = false) => Get(guilds, dst, guildNo, forceUpdate);

    /// <summary>Calls back with an alliance; 0 is that of the player's guild.</summary>
    public IEnumerator AllianceInfo(Action<SiegeGetAllianceInfoResponse?> dst, int allianceNo, bool forceUpdate = false) =>
        Get(alliances, dst, allianceNo, forceUpdate);

    /// <summary>Calls back with the guilds of an alliance; 0 is that of the player's guild.</summary>
    public IEnumerator AllianceMembersInfo(Action<AllianceData[]> dst, int allianceNo, bool forceUpdate = false) =>
        Get(allies, reply => dst(reply?.infoS ?? []), allianceNo, forceUpdate);

    /// <summary>Calls back with the alliances that look for guilds. A guild's name narrows the search; an empty one finds all.</summary>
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

    // Sends one request at a time, because most answers do not name their guild or alliance.
    static IEnumerator Get<T>(KeptFetch<int, T> kept, Action<T?> dst, int no, bool forceUpdate) where T : class
    {
        if (forceUpdate)
            kept.Outdate(no);
        return kept.GetInTurn(dst, no);
    }
}
