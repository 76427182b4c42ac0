namespace LocalServer;

// What clients are told of it. Times are those that are left.
public sealed partial class Room
{
    int TimeToStart => IsWaiting ? (int)Math.Ceiling(Math.Max(waitEnd - server.Time, 0)) : 0;

    int TimeToPlay => state == State.Playing ? (int)Math.Ceiling(Math.Max(playEnd - server.Time, 0)) : Duration;

    public PvpRoomInfo Info => new()
    {
        room_uid = Copy.No, display_no = Copy.No, map_no = Copy.Field.No, mission_no = Quest.questId,
        rule = FieldVsRule.Hunt, rule_option = 1,
        duration_sec = TimeToPlay, waitTime_sec = TimeToStart,
        comment = Comment, roomName = "",
        maximum_join = Capacity, current_join = seats.Count,
    };

    public PvpRoomDetailInfo Detail => new()
    {
        room_uid = Copy.No, display_no = Copy.No, map_no = Copy.Field.No, any_master_id = Quest.questId,
        roomMode = Mode, rule = FieldVsRule.Hunt, rule_option = 1,
        duration_sec = TimeToPlay, waitTime_sec = TimeToStart, finished = IsOver,
        comment = Comment, password = "", roomName = "",
        maximum_join = Capacity, alivePlayerNum = seats.Count,
        teamInfoS = [],
        playerInfoS = [.. seats.Select(seat => new PvpRoomPalyerInfo
        {
            character_no = seat.Character.No, team_type = GameConstants.TeamType.Pc, name = seat.Character.Name,
            base_lv = seat.Character.Level, feature_no = seat.Character.Job,
        })],
        paidInfoS = [.. seats.Where(seat => seat.HasPaid).Select(seat => new PvpRoomPaidInfo { character_no = seat.Character.No, paid_cost_dp = true })],
    };
}
