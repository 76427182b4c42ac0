public partial class CommonApi
{
    /// <summary>
    /// Like the other plain requests here, this hands a new packet to the NetManager together with
    /// the callback for the response.
    /// </summary>
    public static TaskHandle TotalPointRankingEventDataInitStart(Action<TotalPointRankingEventDataInitResponse> dst) =>
        NetManager.inst.ExchangePacket(dst, new TotalPointRankingEventDataInitRequest());

    /// <summary>
    /// The response has the stamina, points and place, and possibly the item use counts, which stay
    /// 0 if the body ends early.
    /// </summary>
    public static TaskHandle TotalPointRankingEventStatusGetStart(Action<TotalPointRankingEventStatusGetResponse> dst) =>
        NetManager.inst.ExchangePacket(dst, new TotalPointRankingEventStatusGetRequest());

    /// <summary>Requests the result of the score event battle that has just ended.</summary>
    public static TaskHandle TotalPointRankingEventResultGetStart(Action<TotalPointRankingEventResultResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new TotalPointRankingEventResultRequestPacket());

    /// <summary>
    /// Both numbers go into the request unchanged. The rows arrive in dataS, which is nullable, so
    /// the callback should allow for null.
    /// </summary>
    public static TaskHandle TotalPointRankingEventRankingGetStart(Action<TotalPointRankingEventRankingResponse> dst, int startIndex, int dataCount) =>
        NetManager.inst.ExchangePacket(dst, new TotalPointRankingEventRankingRequestPacket(startIndex, dataCount));

    /// <summary>
    /// A dataRange of 5 asks for five rows above and five below the player, so fewer can be
    /// expected near the ends of the ranking.
    /// </summary>
    public static TaskHandle TotalPointRankingEventMyRankingDataGetStart(Action<TotalPointRankingEventMyRankingDataResponse> dst, int dataRange) =>
        NetManager.inst.ExchangePacket(dst, new TotalPointRankingEventMyRankingDataRequestPacket(dataRange));

    /// <summary>
    /// The response holds only a result code. The new stamina is not in it and has to come from
    /// elsewhere, such as the status request.
    /// </summary>
    public static TaskHandle TotalPointRankingEventStaminaRecoverItemUseStart(Action<TotalPointRankingEventStaminaRecoverItemUseResponse> dst, int item_no) =>
        NetManager.inst.ExchangePacket(dst, new TotalPointRankingEventStaminaRecoverItemUseRequestPacket(item_no));

    /// <summary>
    /// Unlike the status above, this response has no stamina or item counts, only the event's ID,
    /// the points and the place.
    /// </summary>
    public static TaskHandle TotalPointRankingEventV2GetStatusStart(Action<TotalPointRankingEventV2GetStatusResponse> dst) =>
        NetManager.inst.ExchangePacket(dst, new TotalPointRankingEventV2GetStatusRequest());

    /// <summary>
    /// Request and response have the same layout as in the first version, because they share base
    /// classes; only the packet type differs.
    /// </summary>
    public static TaskHandle TotalPointRankingEventV2RankingGetStart(Action<TotalPointRankingEventV2RankingResponse> dst, int startIndex, int dataCount) =>
        NetManager.inst.ExchangePacket(dst, new TotalPointRankingEventV2RankingRequestPacket(startIndex, dataCount));

    /// <summary>
    /// Uses the same row type as the other rankings, so code that shows those rows can show these
    /// too.
    /// </summary>
    public static TaskHandle TotalPointRankingEventV2MyRankingDataGetStart(Action<TotalPointRankingEventV2MyRankingDataResponse> dst, int dataRange) =>
        NetManager.inst.ExchangePacket(dst, new TotalPointRankingEventV2MyRankingDataRequestPacket(dataRange));

    /// <summary>Opens a room for a score event. The server takes the room's map and times from its table.</summary>
    public static TaskHandle TotalPointRankingEventMakeRoomStart(Action<ServerApiResult> dst, TotalPointRankingEventRoomElement room) => PvpMakeRoomStart(dst, new()
    {
        mode = PvpRoomMode.TotalPointRanking, rule = FieldVsRule.TotalPointRanking, mission_no = room.roomID, maximum_jon = 1,
        timeLimit_sec = room.limitTimeSec, waitTime_sec = room.waitTimeSec, comment = "", password = "", roomName = "", limit_lv_min = 1,
        limit_lv_max = GlobalResources.instance.levelData.GetMaxLv(SceneManager.serverTimeManager.EmulationTime),
        limit_reincarnation_count_max = GlobalResources.instance.constData.maxReincarnation, combatPowerMax = 0,
    });

    /// <summary>Requests the room in which the player has reserved a place; its ID is 0 if there is none.</summary>
    public static TaskHandle TotalPointRankingEventListRoomStart(Action<long, PvpRoomInfo[]> dst, int serch_organize_type) =>
        NetManager.inst.ExchangePacket<PvpListRoomResponsePacket>(reply => dst(reply.reserve_map_uid, reply.infoS ?? []),
            new PvpListRequest(false, serch_organize_type, PvpRoomMode.TotalPointRanking, PvRuleElement.TeamType.SEACH_INVALID, 0, false,
                LeagueUtilBase.EntryRule.Invalid, LeagueUtilBase.EntryRule.Invalid));
}
