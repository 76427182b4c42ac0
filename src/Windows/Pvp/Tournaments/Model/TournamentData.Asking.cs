using System.Collections;
using Equip;
using static LeagueUtilBase;
using ServerAPI = Morvik.ServerAPI;

namespace GELM.OfficialTournament;

// What the server is asked. Its answers do not always say whom they are about, so of each kind one question waits for the other.
public abstract partial class TournamentData
{
    /// <summary>As a team number: whichever team the own player belongs to.</summary>
    protected const int OwnTeam = -1;

    readonly KeptFetch<int, GetCharacterProfileRespons> profiles = new((no, dst) => ServerAPI.CharacterProfile(dst, no));
    readonly KeptFetch<int, OffisialPvPGetTeaminfoResponse> teams;
    readonly KeptFetch<int, OPvPTeamMemberInfoResponse> members;
    readonly KeptFetch<PvpTotalRankingCorse, PvpTotalRankingResponsePacket> rankings;
    readonly KeptFetch<long, PvpRoomDetailResponsePacket> rooms = new((uid, dst) => ServerAPI.InstanceRoomDetail(dst, uid));

    OfficialPvpTeamdata[]? recruitTeamList;
    PvpListRoomResponsePacket? roomResponse;

    protected TournamentData()
    {
        teams = new(FetchTeam);
        members = new(FetchMembers);
        rankings = new((corse, dst) => ServerAPI.OfficialTournamentRanking(dst, corse, no));
    }

    protected int no => pvpElement.tournament_no;

    /// <summary>Forgets all that may change. Who the players are, it still knows.</summary>
    public virtual void Clear()
    {
        teams.ForgetAll();
        members.ForgetAll();
        rankings.ForgetAll();
        rooms.ForgetAll();
        recruitTeamList = null;
        roomResponse = null;
        tournamentListResponse = null;
        tournamentBlockRoot = null;
    }

    public TaskHandle CharacterProfile(Action<GetCharacterProfileRespons?> dest, int playerNo, bool forceUpdate = false) => Get(profiles, dest, playerNo, forceUpdate);

    /// <summary>The own team. Its number is 0 as long as one has not entered.</summary>
    public TaskHandle MyTeamInfo(Action<OffisialPvPGetTeaminfoResponse?> dest, bool forceUpdate = false) => Get(teams, dest, OwnTeam, forceUpdate);

    public TaskHandle TeamInfo(Action<OffisialPvPGetTeaminfoResponse?> dest, int teamNo, bool forceUpdate = false) => Get(teams, dest, teamNo, forceUpdate);

    public TaskHandle TeamMemberInfo(Action<OPvPTeamMemberInfoResponse?> dest, int teamNo, bool forceUpdate = false) => Get(members, dest, teamNo, forceUpdate);

    /// <summary>In it, the number of a character is that of a team.</summary>
    public TaskHandle Ranking(Action<PvpTotalRankingResponsePacket?> dest, PvpTotalRankingCorse corse) => Get(rankings, dest, corse);

    public TaskHandle RoomDetail(Action<PvpRoomDetailResponsePacket?> dest, long roomUid, bool forceUpdate = false) => Get(rooms, dest, roomUid, forceUpdate);

    public TaskHandle RoomList(Action<PvpListRoomResponsePacket?> dest, bool forceUpdate = false) => StartTask(RoomListInternal(dest, forceUpdate));

    /// <summary>The room in which the own player has a place; 0 for none.</summary>
    public TaskHandle GetReserveRoomUid(Action<long> dest) => RoomList(list => dest(list?.reserve_map_uid ?? 0));

    /// <summary>The other teams that look for members, those of friends first.</summary>
    public TaskHandle GetRecruitTeamList(Action<OfficialPvpTeamdata[]> dest, bool isForce = false) => StartTask(RecruitTeamListInternal(dest, isForce));

    public TaskHandle JoinRequestList(Action<OPvPappListResponse?> dest) => Ask<OPvPappListResponse>(dest, answer => ServerAPI.OfficialTournamentJoinRequestList(answer, no));

    /// <summary>How many battles the own team has left, and whether it knows of the last ones.</summary>
    public abstract TaskHandle TeamTableInfo(Action<OPvPGetAffTableResponse?> dest);

    public TaskHandle NextBattle(Action<OTPvPGetNextBattleInfoResponse?> dest, int teamNo) =>
        Ask<OTPvPGetNextBattleInfoResponse>(dest, answer => ServerAPI.OfficialTournamentNextBattle(answer, no, teamNo));

    /// <summary>Whether the own player, or his guild, may enter.</summary>
    public abstract TaskHandle CanEntry(Action<bool> dest);

    /// <summary>Whether the own player may go into a battle.</summary>
    public TaskHandle CanJoin(Action<bool> dest) => StartTask(CheckPlayer(dest));

    /// <summary>Whether the own player wears nothing that is not allowed.</summary>
    public TaskHandle CheckApproveEquip(Action<bool> dest) => StartTask(CheckApproveEquipInternal(dest));

    /// <summary>Enters a team of that name, or the own guild.</summary>
    public abstract TaskHandle OfficialTournamentTeamEntry(Action<ServerApiResult> dest, string teamName);

    public TaskHandle TeamApplication(Action<ServerApiResult> dest, int teamNo) =>
        Ask<OPvPAppResponse>(reply => dest(ResultOf(reply)), answer => ServerAPI.OfficialTournamentTeamApplication(answer, teamNo, no));

    /// <summary>Takes somebody into the own team (1), or refuses it (-1).</summary>
    public TaskHandle JoinRequestAnswer(Action<ServerApiResult> dest, int toPlayerNo, int answer) =>
        Ask<OPvPAppResSendResponse>(reply => dest(ResultOf(reply)), result => ServerAPI.OfficialTournamentJoinRequestAnswer(result, toPlayerNo, answer, no));

    /// <summary>What became of the own application. It is told once.</summary>
    public TaskHandle JoinRequestReply(Action<OPvPRecAppResponse?> dest) => Ask<OPvPRecAppResponse>(dest, answer => ServerAPI.OfficialTournamentJoinRequestReply(answer, no));

    public TaskHandle ForcedSecession(Action<ServerApiResult> dest, string teamName, int charNo, string charName) =>
        Ask<OPvPForcedSecessionResponse>(reply => dest(ResultOf(reply)), answer => ServerAPI.OfficialTournamentForcedSecession(answer, teamName, charNo, charName, no));

    /// <summary>Remembers that the own player knows of his last battles. It outlives the window.</summary>
    public TaskHandle SetFinaFlag(Action<OPvPFinalFirstResponse> dst) => ServerAPI.OfficialTournamentSetFinaFlag(dst, no);

    /// <summary>Opens a room for a battle by the rules of today.</summary>
    public TaskHandle CreateRoom(Action<ServerApiResult> dest)
    {
        var rule = currentPvRulesElement ?? new();
        return Ask<PvpMakeRoomResponsePacket>(reply => dest(reply?.result ?? ServerApiResult.GAMEAPIRESULT_FAIL), answer => ServerAPI.CreateOfficialPvpRoom(
            answer, no, rule.mapNo, rule.team_max_num * rule.join_team_max, rule.game_time, rule.wait_time,
            pvpElement.limit_level_lower, pvpElement.limit_level_upper, fieldVsRule));
    }

    protected abstract object FetchTeam(int teamNo, Action<OffisialPvPGetTeaminfoResponse> dst);
    protected abstract object FetchMembers(int teamNo, Action<OPvPTeamMemberInfoResponse> dst);

    protected IEnumerator CheckPlayer(Action<bool> dest)
    {
        var status = PlayerController.inst.playerStatus;
        var isAllowed = false;
        yield return CheckApproveEquip(answer => isAllowed = answer);
        dest(isAllowed && pvpElement.Admits(status.level, status.Inspection, status.playerRank));
    }

    /// <summary>Calls back in any case.</summary>
    protected TaskHandle Ask<T>(Action<T?> dest, Func<Action<T>, TaskHandle> ask) where T : class => StartTask(AskInternal(dest, ask));

    protected static ServerApiResult ResultOf(ResultResponsePacket? reply) => reply?.result ?? ServerApiResult.GAMEAPIRESULT_FAIL;

    TaskHandle Get<TKey, T>(KeptFetch<TKey, T> kept, Action<T?> dest, TKey key, bool isForce = false) where TKey : notnull where T : class
    {
        if (isForce)
            kept.Forget(key);
        return StartTask(kept.GetInTurn(dest, key));
    }

    static IEnumerator AskInternal<T>(Action<T?> dest, Func<Action<T>, TaskHandle> ask) where T : class
    {
        T? reply = null;
        yield return ask(answer => reply = answer);
        dest(reply);
    }

    IEnumerator RoomListInternal(Action<PvpListRoomResponsePacket?> dest, bool isForce)
    {
        if (isForce || roomResponse is null)
        {
            roomResponse = null;
            yield return ServerAPI.InstanceRoomSearch(answer => roomResponse = answer, true, 0, PvpRoomMode.Officialpvp, PvRuleElement.TeamType.SEACH_INVALID,
                no, false, EntryRule.Invalid, EntryRule.Invalid);
        }
        dest(roomResponse);
    }

    IEnumerator RecruitTeamListInternal(Action<OfficialPvpTeamdata[]> dest, bool isForce)
    {
        if (isForce || recruitTeamList is null)
        {
            var own = 0;
            OfficialPvpTeamdata[] recruiting = [], ofFriends = [];
            yield return MyTeamInfo(team => own = team?.infoS.team_no ?? 0);
            yield return ServerAPI.OfficialTournamentRecruitMember(answer => recruiting = answer.infoS!, no);
            yield return ServerAPI.OfficialTournamentFriendTeaminfo(answer => ofFriends = answer.infoS!, no);
            recruitTeamList = [.. recruiting.Where(team => team.team_no != own).OrderBy(team => !Array.Exists(ofFriends, friend => friend.team_no == team.team_no))];
        }
        dest(recruitTeamList);
    }

    IEnumerator CheckApproveEquipInternal(Action<bool> dest)
    {
        if (pvpElement.entryApproveEquipItemNos is not { Length: > 0 } allowed)
        {
            dest(true);
            yield break;
        }
        EquipListResponsePacket? worn = null;
        InventoryListResponsePacket? bag = null;
        yield return CommonApi.GetEquipInfoListStart(answer => worn = answer);
        yield return CommonApi.GetInventoryItemListStart(answer => bag = answer);
        dest(worn is not null && bag is not null && EquipUpgradeUtil.CheckEquip(worn, bag.inBag, allowed));
    }
}
