using System.Collections;

public partial class CommonApi
{
    const double ObservePause = 10;

    /// <summary>Requests a room with all its teams and players. The data may arrive in several responses.</summary>
    public static TaskHandle? PvpGetRoomExtendDetailStart(Action<PvpRoomDetailInfo?> dst, long room_uid)
    {
        return StartCoroutine(Fetch());

        IEnumerator Fetch()
        {
            var room = new PvpRoomDetailInfo();
            var isAnswered = false;
            yield return PvpGetRoomDetailStart(found =>
            {
                if (found is { } info)
                {
                    room = info;
                    isAnswered = true;
                }
                else
                    dst(null);
            }, room_uid);
            if (!isAnswered)
                yield break;
            yield return PvpGetRoomDetailTeamInfoStart(teams => room.teamInfoS = teams, room_uid);
            yield return PvpGetRoomDetailPlayerInfoStart(players => room.playerInfoS = players, room_uid);
            dst(room);
        }
    }

    /// <summary>Waits until a team's opponent has entered the room. The callback receives false if the room has closed.</summary>
    public static TaskHandle? OPvPOvservStart(Action<bool> dst, long room_uid, int team_no)
    {
        return StartCoroutine(Watch());

        IEnumerator Watch()
        {
            while (true)
            {
                PvpRoomDetailInfo? room = null;
                yield return PvpGetRoomDetailStart(found => room = found, room_uid);
                var isThere = Array.Exists(room?.teamInfoS ?? [], team => team.guild_no != team_no && team.team_type != GameConstants.TeamType.Empty);
                if (room is null || isThere)
                {
                    dst(isThere);
                    yield break;
                }
                yield return new Seconds(ObservePause);
            }
        }
    }
}
