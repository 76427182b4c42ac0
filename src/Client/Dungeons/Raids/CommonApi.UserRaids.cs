public partial class CommonApi
{
    /// <summary>Requests the ID of the raid that the player has opened and can start.</summary>
    public static TaskHandle UserRaidGetStartUID(Action<UserRaidStartUIDResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new UserRaidStartUIDRequestPacket());

    public static TaskHandle UserRaidMakeRoomStart(Action<ServerApiResult, MapApiResult> dst, int map_no, int maximum_jon, int timeLimit_sec, int waitTime_sec,
        string comment, string password, FieldVsRule rule, int rule_option, int mission_no, int limit_lv_min, int limit_lv_max) =>
        NetManager.inst.ExchangePacket<PvpMakeRoomResponsePacket>(reply => dst(reply.result, reply.result_as_mapapi), new PvpMakeRoomRequest
        {
            mode = PvpRoomMode.UserRaid, map_no = map_no, maximum_jon = maximum_jon, timeLimit_sec = timeLimit_sec, waitTime_sec = waitTime_sec,
            comment = comment, password = password, rule = rule, rule_option = rule_option, mission_no = mission_no,
            limit_lv_min = limit_lv_min, limit_lv_max = limit_lv_max, limit_reincarnation_count_max = -1,
        });

    /// <summary>Requests all raids, and the ID of the one in which the player has reserved a place.</summary>
    public static TaskHandle UserRaidListRoomStart(Action<long, PvpRoomInfo[]> dst, int serch_organize_type) =>
        NetManager.inst.ExchangePacket<PvpListRoomResponsePacket>(reply => dst(reply.reserve_map_uid, reply.infoS ?? []),
            new PvpListRequest(false, serch_organize_type, PvpRoomMode.UserRaid, PvRuleElement.TeamType.SEACH_INVALID, 0, false,
                LeagueUtilBase.EntryRule.Invalid, LeagueUtilBase.EntryRule.Invalid));

    public static TaskHandle UserRaidRewardStart(Action<UserRaidRewardResponsePacket> dst, int raid_uid) =>
        NetManager.inst.ExchangePacket(dst, new UserRaidRewardRequestPacket(raid_uid));

    /// <summary>Joins a raid that another player has started.</summary>
    public static TaskHandle UserRaidAcceptStart(Action<UserRaidAcceptResponsePacket> dst, int raid_uid) =>
        // Handle the response before any further messages, because the next one may already move the player to another map.
        NetManager.inst.ExchangePacketWithTrap(dst, new UserRaidAcceptRequestPacket(raid_uid));

    public static TaskHandle UserRaidGetInfoStart(Action<UserRaidInfoResponsePacket> dst, int raid_uid) =>
        NetManager.inst.ExchangePacket(dst, new UserRaidInfoRequestPacket(raid_uid));
}
