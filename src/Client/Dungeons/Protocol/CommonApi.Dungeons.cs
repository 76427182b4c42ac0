using static LeagueUtilBase;

// Nothing calls these requests. ServerAPI.CreateChallengeRoom opens the rooms of dungeons.
public partial class CommonApi
{
    /// <summary>Opens a dungeon room. No map ID is necessary, because the server knows the dungeon's maps.</summary>
    public static TaskHandle ChallengeMakeRoomStart(Action<MapApiResult> dst, int maximum_jon, int timeLimit_sec, int waitTime_sec, string comment, string password,
        FieldVsRule rule, int rule_option, int mission_no, int limit_lv_min, int limit_lv_max, int campaignId, int combatPowerMin, int combatPowerMax) =>
        NetManager.inst.ExchangePacket<PvpMakeRoomResponsePacket>(reply => dst(reply.result_as_mapapi), new PvpMakeRoomRequest
        {
            mode = PvpRoomMode.Challenge, maximum_jon = maximum_jon, timeLimit_sec = timeLimit_sec, waitTime_sec = waitTime_sec,
            comment = comment, password = password, rule = rule, rule_option = rule_option, mission_no = mission_no, campaign_id = campaignId,
            limit_lv_min = limit_lv_min, limit_lv_max = limit_lv_max, combatPowerMin = combatPowerMin, combatPowerMax = combatPowerMax,
        });

    /// <summary>
    /// Requests all dungeon rooms that are waiting for players, and the ID of the room in which the player has reserved a place (0 for
    /// none).
    /// </summary>
    public static TaskHandle ChallengeListRoomStart(Action<long, PvpRoomInfo[]> dst, int serch_organize_type) =>
        NetManager.inst.ExchangePacket<PvpListRoomResponsePacket>(reply => dst(reply.reserve_map_uid, reply.infoS ?? []),
            new PvpListRequest(false, serch_organize_type, PvpRoomMode.Challenge, PvRuleElement.TeamType.SEACH_INVALID, 0, false, EntryRule.Invalid, EntryRule.Invalid));

    /// <summary>Requests the dungeons that the character has cleared, with the best times.</summary>
    public static TaskHandle ChallengeDungeonGetClearListStart(Action<DungeonClearInfo[]> dst) =>
        NetManager.inst.ExchangePacket<ChallengeDungeonClearListResponsePacket>(reply => dst(reply.infoS ?? []), new ChallengeDungeonClearListRequest());
}
