using System.Collections;
using ServerAPI = Morvik.ServerAPI;

namespace GELM.Siege;

/// <summary>What a window knows of sieges: when they are, which guilds stand together, and who holds the forts. It is forgotten with the window.</summary>
/// <param name="npcElement">Who opened the window; none when nobody did.</param>
public sealed class SiegeData(NPCElement? npcElement)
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
        _siegeTimeTableElement ??= GlobalResources.instance.siegeTimeTableData.FindMostRecent(SceneManager.serverTimeManager.SeverTime);

    public bool inSession => siegeTimeTableElement?.Holds(SceneManager.serverTimeManager.SeverTime) is true;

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

    // The forts, and how long somebody who is new waits for them.

    // Without a date it is long ago.
    DateTime allianceJoinDate, guildJoinDate;
    List<TowerContents>? towerContentsList;

    /// <summary>A fort with those who hold it.</summary>
    public sealed class TowerContents
    {
        public SiegeFortSimpleInfo fortInfo;
        public required SiegeFortsElement element { get; init; }
        public List<GuildInfoGetRespons> guildInfoList { get; } = [];

        /// <summary>The own alliance holds it, or another one; neither when nobody does.</summary>
        public bool isOwnOwner, isOtherOwner;
    }

    /// <summary>How long the player still has to wait; none once he may go in. <see cref="LoadJoinDates"/> comes first.</summary>
    public FortWait? wait => FortWait.Of(allianceJoinDate, guildJoinDate, SceneManager.serverTimeManager.EmulationTime, Constants.siegeFortsJoinNeedPassDay);

    public IEnumerator LoadJoinDates()
    {
        GetCharacterProfileRespons? profile = null;
        GuildInfoGetRespons? guild = null;
        AllianceData[] members = [];
        yield return Morvik.ServerAPI.CharacterProfile(reply => profile = reply, PlayerController.inst.playerNo);
        yield return GuildInfo(reply => guild = reply, 0);
        yield return AllianceMembersInfo(found => members = found, 0);
        guildJoinDate = CommonUtilBase.GetTimeOnLocale(profile?.info.guild_join_date ?? default);
        allianceJoinDate = CommonUtilBase.GetTimeOnLocale(Array.Find(members, member => member.guild_no == guild?.info.guild_no).joined);
    }

    /// <summary>Calls back with all forts, in their order.</summary>
    public IEnumerator GetTowerrContentsTask(Action<List<TowerContents>> dst, bool forceUpdate = false)
    {
        if (forceUpdate || towerContentsList is null)
            yield return LoadForts();
        dst(towerContentsList ?? []);
    }

    // The list from before stays whole for readers meanwhile.
    IEnumerator LoadForts()
    {
        SiegeFortSimpleInfo[]? forts = null;
        SiegeGetAllianceInfoResponse? own = null;
        yield return CommonApi.FortInfoListingStart(found => forts = found);
        yield return AllianceInfo(reply => own = reply, 0);
        if (forts is null)
            yield break;
        var all = new List<TowerContents>();
        foreach (var fort in forts)
        {
            if (GlobalResources.instance.siegeFortsData.Find(fort.fort_no) is not { } row)
                continue;
            var contents = new TowerContents { fortInfo = fort, element = row };
            all.Add(contents);
            if (fort is not { owner_allience_no: > 0, owner_guild_no: > 0 })
                continue;
            contents.isOwnOwner = own?.info.alli_no == fort.owner_allience_no;
            contents.isOtherOwner = !contents.isOwnOwner;
            AllianceData[] members = [];
            yield return AllianceMembersInfo(found => members = found, fort.owner_allience_no);
            foreach (var member in members)
            {
                yield return GuildInfo(guild =>
                {
                    if (guild is not null)
                        contents.guildInfoList.Add(guild);
                }, member.guild_no);
            }
        }
        towerContentsList = [.. all.OrderBy(fort => fort.element.displayOrder).ThenBy(fort => fort.element.fort_no)];
    }
}
