using System.Collections;
using static ServerApiResult;

namespace GELM.OfficialTournament;

// Search for an opponent. It tries a battle that the player's team has already joined, then an open one, and finally opens a new one.
public partial class MatchingWindow
{
    OfficialPvpTeamdata myTeam;

    /// <summary>Calls back with the battle as soon as an opponent has joined it.</summary>
    IEnumerator Matching(Action<long> dst)
    {
        yield return tournamentData.MyTeamInfo(team => myTeam = team?.infoS ?? default);
        PvpRoomInfo[] rooms = [];
        yield return tournamentData.RoomList(list => rooms = Array.FindAll(list?.infoS ?? [], IsMeant), forceUpdate: true);
        var room = 0L;
        foreach (var candidate in rooms)
        {
            var isOwn = false;
            if (room == 0)
                yield return tournamentData.RoomDetail(reply => isOwn = reply?.info is { } detail && HasPlaceBesideOwnTeam(detail), candidate.room_uid, forceUpdate: true);
            if (isOwn)
                room = candidate.room_uid;
        }
        if (room == 0)
            room = Array.Find(rooms, IsOpen).room_uid;
        if (room == 0)
        {
            var isOpened = false;
            yield return tournamentData.CreateRoom(answer => isOpened = answer == GAMEAPIRESULT_OK);
            if (isOpened)
                yield return tournamentData.RoomList(list => room = list?.reserve_map_uid ?? 0, forceUpdate: true);
        }
        if (room == 0)
            yield break;
        var hasPlace = false;
        yield return CommonApi.PvpReserveStart(answer => hasPlace = answer == GAMEAPIRESULT_OK, room);
        for (var tries = 0; hasPlace; tries++)
        {
            var isConfirm = false;
            yield return tournamentData.RoomDetail(reply => isConfirm = reply?.info is { } detail && HasOpponent(detail), room, forceUpdate: true);
            if (isConfirm)
            {
                dst(room);
                yield break;
            }
            // Checks once more after the last pause, so that an opponent who joined during it is not left alone in the arena.
            if (tries > Meta.matchingCheckTryCount)
                yield break;
            yield return new RealSeconds(Meta.matchingCheckInterval);
        }
    }

    // Battles that have already begun accept no more players.
    bool IsMeant(PvpRoomInfo room) => room.rule == tournamentData.fieldVsRule && room.mission_no == tournamentData.pvpElement.tournament_no && room.waitTime_sec > 0;

    bool IsOpen(PvpRoomInfo room) => room.waitTime_sec + room.rest_time_sec >= Meta.matchingRoomRemainTime
        && room.team_amount >= 2 && room.team_amount <= tournamentData.currentPvRulesElement?.join_team_max;

    bool HasPlaceBesideOwnTeam(PvpRoomDetailInfo room)
    {
        var own = Array.Find(room.teamInfoS ?? [], team => team.guild_no > 0 && team.guild_no == myTeam.team_no);
        return own.guild_no > 0 && (room.playerInfoS ?? []).Count(player => player.team_type == own.team_type) < tournamentData.currentPvRulesElement?.team_max_num;
    }

    bool HasOpponent(PvpRoomDetailInfo room)
    {
        var own = Array.Find(room.teamInfoS ?? [], team => team.guild_no == myTeam.team_no);
        return Array.Exists(room.playerInfoS ?? [], player => player.team_type != own.team_type);
    }
}
