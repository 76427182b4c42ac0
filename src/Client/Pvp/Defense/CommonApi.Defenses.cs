public partial class CommonApi
{
    public static TaskHandle DefenseMakeRoomStart(Action<ServerApiResult, MapApiResult> callback, int map_no, int maximum_jon, int timeLimit_sec, int waitTime_sec,
        string comment, string password, int mission_no, int limit_lv_min, int limit_lv_max, int limit_rein_min, int limit_rein_max, int combatPowerMin, int combatPowerMax) =>
        NetManager.inst.ExchangePacket<PvpMakeRoomResponsePacket>(reply => callback(reply.result, reply.result_as_mapapi), new PvpMakeRoomRequest
        {
            mode = PvpRoomMode.Defense, rule = FieldVsRule.Defense, map_no = map_no, maximum_jon = maximum_jon, timeLimit_sec = timeLimit_sec, waitTime_sec = waitTime_sec,
            comment = comment, password = password, mission_no = mission_no, teamSplitType = PvRuleElement.TeamType.FREE,
            limit_lv_min = limit_lv_min, limit_lv_max = limit_lv_max, limit_reincarnation_count_min = limit_rein_min, limit_reincarnation_count_max = limit_rein_max,
            combatPowerMin = combatPowerMin, combatPowerMax = combatPowerMax,
        });

    /// <summary>
    /// Requests all defence battles that are waiting for players, and the ID of the room in which the player has reserved a place (0 for
    /// none).
    /// </summary>
    public static TaskHandle DefenseListRoomStart(Action<long, PvpRoomInfo[]> callback, int serch_organize_type) =>
        NetManager.inst.ExchangePacket<PvpListRoomResponsePacket>(reply => callback(reply.reserve_map_uid, reply.infoS ?? []), new PvpListRequest(false, serch_organize_type,
            PvpRoomMode.Defense, PvRuleElement.TeamType.SEACH_INVALID, 0, false, LeagueUtilBase.EntryRule.Invalid, LeagueUtilBase.EntryRule.Invalid));

    public static TaskHandle DefenseDataInitStart(Action<DefenseDataInitResponse> callback) => NetManager.inst.ExchangePacket(callback, new DefenseDataInitRequest());

    public static TaskHandle DefenseStatusGetStart(Action<DefenseStatusGetResponse> callback) => NetManager.inst.ExchangePacket(callback, new DefenseStatusGetRequest());

    /// <summary>Requests the player's result in the defence battle that has just ended.</summary>
    public static TaskHandle DefenseResultGetStart(Action<DefenseResultResponsePacket> callback) => NetManager.inst.ExchangePacket(callback, new DefenseResultRequestPacket());

    /// <summary>Requests the ranking of a defence battle for this week and last week.</summary>
    public static TaskHandle DefenseRankingGetStart(Action<DefenseRankingResponsePacket> callback, int defense_id) =>
        NetManager.inst.ExchangePacket(callback, new DefenseRankingRequestPacket(defense_id, false));

    public static TaskHandle DefenseLastWeekRankingGetStart(Action<DefenseRankingResponsePacket> callback, int defense_id) =>
        NetManager.inst.ExchangePacket(callback, new DefenseRankingRequestPacket(defense_id, true));

    public static TaskHandle DefenseGuildRankingGetStart(Action<DefenseGuildRankingResponsePacket> callback, int defenseID, bool isLastWeek) =>
        NetManager.inst.ExchangePacket(callback, new DefenseGuildRankingRequestPacket(defenseID, isLastWeek));

    public static TaskHandle DefenseAllianceRankingGetStart(Action<DefenseAllianceRankingResponsePacket> callback, int defenseID, bool isLastWeek) =>
        NetManager.inst.ExchangePacket(callback, new DefenseAllianceRankingRequestPacket(defenseID, isLastWeek));

    /// <summary>Requests the members of one group in the ranking of a defence battle.</summary>
    public static TaskHandle DefenseRankingDetailGetStart(Action<DefenseRankingDetailResponsePacket> callback, int defense_id, int data_no) =>
        NetManager.inst.ExchangePacket(callback, new DefenseRankingDetailRequestPacket(defense_id, false, data_no));

    public static TaskHandle DefenseLastWeekRankingDetailGetStart(Action<DefenseRankingDetailResponsePacket> callback, int defense_id, int data_no) =>
        NetManager.inst.ExchangePacket(callback, new DefenseRankingDetailRequestPacket(defense_id, true, data_no));

    public static TaskHandle DefenseStaminaRecoverItemUseStart(Action<DefenseStaminaRecoverItemUseResponse> callback, int item_no) =>
        NetManager.inst.ExchangePacket(callback, new DefenseStaminaRecoverItemUseRequestPacket(item_no));
}
