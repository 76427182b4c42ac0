using System.Collections;
using Equip;
using static LeagueUtilBase;
using ServerAPI = Morvik.ServerAPI;

namespace GELM.OfficialTournament;

// Requests to the server. Answers do not always name their subject, so requests of the same kind are sent one at a time.
public abstract partial class TournamentData
{
    /// <summary>Team ID that stands for the player's own team.</summary>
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

    /// <summary>Clears all cached data that may change. Player profiles are kept.</summary>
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

    /// <summary>Calls back with the player's team. Its ID is 0 if the player has not entered.</summary>
    public TaskHandle MyTeamInfo(Action<OffisialPvPGetTeaminfoResponse?> dest, bool forceUpdate = false) => Get(teams, dest, OwnTeam, forceUpdate);

    public TaskHandle TeamInfo(Action<OffisialPvPGetTeaminfoResponse?> dest, int teamNo, bool forceUpdate = false) => Get(teams, dest, teamNo, forceUpdate);

    public TaskHandle TeamMemberInfo(Action<OPvPTeamMemberInfoResponse?> dest, int teamNo, bool forceUpdate = false) => Get(members, dest, teamNo, forceUpdate);

    /// <summary>Calls back with a ranking of teams. Its entries contain team IDs in place of character IDs.</summary>
    public TaskHandle Ranking(Action<PvpTotalRankingResponsePacket?> dest, PvpTotalRankingCorse corse) => Get(rankings, dest, corse);

    public TaskHandle RoomDetail(Action<PvpRoomDetailResponsePacket?> dest, long roomUid, bool forceUpdate = false) => Get(rooms, dest, roomUid, forceUpdate);

    public TaskHandle RoomList(Action<PvpListRoomResponsePacket?> dest, bool forceUpdate = false) => StartTask(RoomListInternal(dest, forceUpdate));

    /// <summary>Calls back with the unique ID of the room that the player has joined; 0 for none.</summary>
    public TaskHandle GetReserveRoomUid(Action<long> dest) => RoomList(list => dest(list?.reserve_map_uid ?? 0));

    /// <summary>Calls back with the other teams that look for members. Those of friends come first.</summary>
    public TaskHandle GetRecruitTeamList(Action<OfficialPvpTeamdata[]> dest, bool isForce = false) => StartTask(RecruitTeamListInternal(dest, isForce));

    public TaskHandle JoinRequestList(Action<OPvPappListResponse?> dest) => Ask<OPvPappListResponse>(dest, answer => ServerAPI.OfficialTournamentJoinRequestList(answer, no));

    /// <summary>
    /// Calls back with the number of battles left for the team, and whether the player has been told about the final rounds.
    /// </summary>
    public abstract TaskHandle TeamTableInfo(Action<OPvPGetAffTableResponse?> dest);

    public TaskHandle NextBattle(Action<OTPvPGetNextBattleInfoResponse?> dest, int teamNo) =>
        Ask<OTPvPGetNextBattleInfoResponse>(dest, answer => ServerAPI.OfficialTournamentNextBattle(answer, no, teamNo));

    /// <summary>
    /// Checks whether the player, or the player's guild, may enter the tournament, and passes the result to the callback.
    /// </summary>
    public abstract TaskHandle CanEntry(Action<bool> dest);

    /// <summary>Checks whether the player may take part in a battle, and passes the result to the callback.</summary>
    public TaskHandle CanJoin(Action<bool> dest) => StartTask(CheckPlayer(dest));

    /// <summary>Checks whether all items that the player wears are allowed, and passes the result to the callback.</summary>
    public TaskHandle CheckApproveEquip(Action<bool> dest) => StartTask(CheckApproveEquipInternal(dest));

    /// <summary>Enters the tournament with a new team of this name, or with the player's guild.</summary>
    public abstract TaskHandle OfficialTournamentTeamEntry(Action<ServerApiResult> dest, string teamName);

    public TaskHandle TeamApplication(Action<ServerApiResult> dest, int teamNo) =>
        Ask<OPvPAppResponse>(reply => dest(ResultOf(reply)), answer => ServerAPI.OfficialTournamentTeamApplication(answer, teamNo, no));

    /// <summary>Accepts (1) or refuses (-1) a player who wants to join the team.</summary>
    public TaskHandle JoinRequestAnswer(Action<ServerApiResult> dest, int toPlayerNo, int answer) =>
        Ask<OPvPAppResSendResponse>(reply => dest(ResultOf(reply)), result => ServerAPI.OfficialTournamentJoinRequestAnswer(result, toPlayerNo, answer, no));

    /// <summary>Calls back with the answer to the player's application to a team. The server sends it only once.</summary>
    public TaskHandle JoinRequestReply(Action<OPvPRecAppResponse?> dest) => Ask<OPvPRecAppResponse>(dest, answer => ServerAPI.OfficialTournamentJoinRequestReply(answer, no));

    public TaskHandle ForcedSecession(Action<ServerApiResult> dest, string teamName, int charNo, string charName) =>
        Ask<OPvPForcedSecessionResponse>(reply => dest(ResultOf(reply)), answer => ServerAPI.OfficialTournamentForcedSecession(answer, teamName, charNo, charName, no));

    /// <summary>Stores on the server that the player has been told about the final rounds.</summary>
    public TaskHandle SetFinaFlag(Action<OPvPFinalFirstResponse> dst) => ServerAPI.OfficialTournamentSetFinaFlag(dst, no);

    /// <summary>Opens a room for a battle with the rules of the current stage.</summary>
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

    /// <summary>Sends a request and always calls back, with null if there is no answer.</summary>
    protected TaskHandle Ask<T>(Action<T?> dest, Func<Action<T>, TaskHandle> ask) where T : class => StartTask(AskInternal(dest, ask));

    protected static ServerApiResult ResultOf(ResultResponsePacket? reply) => reply?.result ?? ServerApiResult.GAMEAPIRESULT_FAIL;

    TaskHandle Get<TKey, T>(KeptFetch<TKey, T> kept, Action<T?> dest, TKey key, bool isForce = false) where TKey : notnull where T : class
    {
        if (isForce)
            kept.Outdate(key);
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
