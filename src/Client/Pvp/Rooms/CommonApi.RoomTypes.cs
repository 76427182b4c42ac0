// Requests for rooms of a single type. Windows use ServerAPI.RoomCreation.cs and ServerAPI.Rooms.cs instead, which know the limits of each type.
public partial class CommonApi
{
    public static TaskHandle OfficialPvpMakeRoomStart(Action<ServerApiResult> dst, int map_no, int maximum_jon, int timeLimit_sec, int waitTime_sec,
        string comment, string password, FieldVsRule rule, int rule_option, int tournament_no, int limit_lv_min, int limit_lv_max) =>
        MakeRoom((result, _) => dst(result), PvpRoomMode.Officialpvp, map_no, maximum_jon, timeLimit_sec, waitTime_sec, comment, password, rule, rule_option,
            tournament_no, limit_lv_min, limit_lv_max);

    public static TaskHandle SpecialDefeatQuestMakeRoomStart(Action<ServerApiResult, MapApiResult> dst, int map_no, int maximum_jon, int timeLimit_sec,
        int waitTime_sec, string comment, string password, FieldVsRule rule, int rule_option, int mission_no, int limit_lv_min, int limit_lv_max) =>
        MakeRoom(dst, PvpRoomMode.MapQuest, map_no, maximum_jon, timeLimit_sec, waitTime_sec, comment, password, rule, rule_option, mission_no,
            limit_lv_min, limit_lv_max);

    public static TaskHandle WorldBossQuestMakeRoomStart(Action<ServerApiResult, MapApiResult> dst, int map_no, int maximum_jon, int timeLimit_sec,
        int waitTime_sec, string comment, string password, FieldVsRule rule, int rule_option, int mission_no, int limit_lv_min, int limit_lv_max) =>
        MakeRoom(dst, PvpRoomMode.WorldBossQuest, map_no, maximum_jon, timeLimit_sec, waitTime_sec, comment, password, rule, rule_option, mission_no,
            limit_lv_min, limit_lv_max);

    public static TaskHandle TechnicalBattleMakeRoomStart(Action<ServerApiResult> dst, int map_no, int maximum_jon, int timeLimit_sec, int waitTime_sec,
        string comment, string password, int mission_no, int limit_lv_min, int limit_lv_max, bool partyOnly, bool guildOnly, bool allianceOnly,
        int limit_rein_min, int limit_rein_max, int campaign_id, int combatPowerMin, int combatPowerMax) =>
        PvpMakeRoomStart(dst, new()
        {
            mode = PvpRoomMode.TechnicalBattle, rule = FieldVsRule.Hunt, mission_no = mission_no, map_no = map_no, campaign_id = campaign_id,
            maximum_jon = maximum_jon, timeLimit_sec = timeLimit_sec, waitTime_sec = waitTime_sec, comment = comment, password = password,
            partyOnly = partyOnly, guildOnly = guildOnly, allianceOnly = allianceOnly, limit_lv_min = limit_lv_min, limit_lv_max = limit_lv_max,
            limit_reincarnation_count_min = limit_rein_min, limit_reincarnation_count_max = limit_rein_max,
            combatPowerMin = combatPowerMin, combatPowerMax = combatPowerMax,
        });

    /// <summary>
    /// Requests the rooms of a tournament, and the ID of the room in which the player has reserved a place (0 for none).
    /// </summary>
    public static TaskHandle OfficialPvpListRoomStart(Action<long, PvpRoomInfo[]> dst, int serch_organize_type, int touNo) =>
        OfficialPvpListRoomStart(dst, false, serch_organize_type, touNo);

    public static TaskHandle OfficialPvpListRoomStart(Action<long, PvpRoomInfo[]> dst, bool is_inspection, int serch_organize_type, int touNo) =>
        ListRooms(dst, PvpRoomMode.Officialpvp, serch_organize_type, touNo, is_inspection);

    public static TaskHandle WorldBossQuestListRoomStart(Action<long, PvpRoomInfo[]> dst, int serch_organize_type) =>
        ListRooms(dst, PvpRoomMode.WorldBossQuest, serch_organize_type);

    public static TaskHandle TechnicalBattleListRoomStart(Action<long, PvpRoomInfo[]> dst, int serch_organize_type) =>
        ListRooms(dst, PvpRoomMode.TechnicalBattle, serch_organize_type);

    static TaskHandle MakeRoom(Action<ServerApiResult, MapApiResult> dst, PvpRoomMode mode, int map_no, int maximum_jon, int timeLimit_sec, int waitTime_sec,
        string comment, string password, FieldVsRule rule, int rule_option, int mission_no, int limit_lv_min, int limit_lv_max) =>
        Morvik.ServerAPI.InstanceRoomCreate(reply => dst(reply.result, reply.result_as_mapapi), new()
        {
            mode = mode, rule = rule, rule_option = rule_option, mission_no = mission_no, map_no = map_no, inspection_ok = mode == PvpRoomMode.Officialpvp,
            maximum_jon = maximum_jon, timeLimit_sec = timeLimit_sec, waitTime_sec = waitTime_sec, comment = comment, password = password,
            limit_lv_min = limit_lv_min, limit_lv_max = limit_lv_max, combatPowerMax = 0,
        });

    static TaskHandle ListRooms(Action<long, PvpRoomInfo[]> dst, PvpRoomMode mode, int serch_organize_type, int touNo = 0, bool is_inspection = false) =>
        Morvik.ServerAPI.InstanceRoomSearch(reply => dst(reply.reserve_map_uid, reply.infoS ?? []), is_inspection, serch_organize_type, mode,
            PvRuleElement.TeamType.SEACH_INVALID, touNo, false, LeagueUtilBase.EntryRule.Invalid, LeagueUtilBase.EntryRule.Invalid);
}
