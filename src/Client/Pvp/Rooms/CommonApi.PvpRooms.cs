public partial class CommonApi
{
    const int RoomFieldBase = 2100000000;

    public static TaskHandle PvpMakeRoomStart(Action<ServerApiResult> dst, PvpMakeRoomRequest request) =>
        NetManager.inst.ExchangePacket<PvpMakeRoomResponsePacket>(reply => dst(reply.result), request);

    /// <summary>
    /// Requests all battles that are open to a type of team, and the ID of the room in which the player has reserved a place (0 for none).
    /// </summary>
    public static TaskHandle PvpListRoomStart(Action<long, PvpRoomInfo[]> dst, int serch_organize_type, PvRuleElement.TeamType search_teamType, bool is_count_mode) =>
        NetManager.inst.ExchangePacket<PvpListRoomResponsePacket>(reply => dst(reply.reserve_map_uid, reply.infoS ?? []),
            new PvpListRequest(false, serch_organize_type, PvpRoomMode.Pvp, search_teamType, 0, is_count_mode, LeagueUtilBase.EntryRule.Invalid, LeagueUtilBase.EntryRule.Invalid));

    /// <summary>
    /// Requests the room in which the player has a reserved place, and its map. The player would lose this place by entering another room.
    /// Both IDs are 0 if there is none.
    /// </summary>
    public static TaskHandle PvpGetPlaceStart(Action<long, int> dst) =>
        NetManager.inst.ExchangePacket<PvpListRoomResponsePacket>(reply => dst(reply.place_uid, reply.place_field_no), new PvpListRequest(roomMode: PvpRoomMode.Pvp));

    /// <summary>Requests the data of the room that the player is in; null if there is none.</summary>
    public static TaskHandle PvpGetRoomDetailStart(Action<PvpRoomDetailInfo?> dst) => PvpGetRoomDetailStart(dst, 0);

    public static TaskHandle PvpGetRoomDetailStart(Action<PvpRoomDetailInfo?> dst, long room_uid) =>
        NetManager.inst.ExchangePacket<PvpRoomDetailResponsePacket>(reply => dst(reply.info), new PvpRoomDetailRequest(room_uid));

    /// <summary>
    /// Sends a room's password to the server, which checks it. The callback receives whether it is correct. The server never sends the
    /// password itself.
    /// </summary>
    public static TaskHandle PvpNamePasswordStart(Action<bool> dst, long room_uid, string password) => NetManager.inst.ExchangePacket<PvpRoomDetailResponsePacket>(
        reply => dst(reply.info is { } room && room.password == password), new PvpRoomDetailRequest(room_uid, password));

    /// <summary>Requests the results of each player in the current room.</summary>
    public static TaskHandle PvpGetRoomPlayerDetailStart(Action<PvpRoomPalyerInfo[]> dst) =>
        NetManager.inst.ExchangePacket<PvpRoomPlayerDetailResponsePacket>(reply => dst(reply.playerInfoS ?? []), new PvpRoomPlayerDetailRequest(0));

    /// <summary>Requests the name of a team in the current room. The callback is not called if the answer is about another team.</summary>
    public static TaskHandle GetRoomTeamNameStart(Action<string> dst, GameConstants.TeamType team_type) => GameCommandApi.CallCommand(args =>
    {
        if (args.Int(0) == (int)team_type)
            dst(args.Text(1));
    }, "GetRoomTeamName", team_type);

    /// <summary>Requests how many battles the character has fought, won and lost.</summary>
    public static TaskHandle PvpCountResultGetStart(Action<PvpCountResultResponse> dst) => NetManager.inst.ExchangePacket(dst, new PvpCountResultRequest());

    public static TaskHandle PvpReserveStart(Action<ServerApiResult> dst, long room_uid) =>
        NetManager.inst.ExchangePacket<PvpReserveResponsePacket>(reply => dst(reply.result), new PvpReserveRequest(room_uid));

    /// <summary>Moves the player to the map of a room.</summary>
    public static void PvpEnterMap(long room_uid)
    {
        if (NetManager.inst.channelFieldNo < FieldElement.FirstPrivateNo)
            NetManager.inst.lastEnteredInfo.SaveLastState();
        GameCommandApi.RequestCommand("mapchange", unchecked((int)room_uid + RoomFieldBase));
    }

    public static TaskHandle PvpCancelStart(Action<ServerApiResult> dst, long room_uid) => Ask<PvpCancelResponsePacket>(dst, new PvpReserveCancelRequest(room_uid));

    /// <summary>Starts the battle without waiting for more players.</summary>
    public static TaskHandle PvpForceStart(Action<ServerApiResult> dst, long room_uid) => Ask<PvpForceStartResponsePacket>(dst, new PvpForceStartRequest(room_uid));

    public static TaskHandle PvpGetRoomDetailTeamInfoStart(Action<PvpRoomTeamInfo[]> dst, long room_uid) =>
        NetManager.inst.ExchangePacket<PvpRoomDetailTeamInfoResponsePacket>(reply => dst(reply.teamInfoS!), new PvpRoomDetailTeamInfoRequest(room_uid));

    public static TaskHandle PvpGetRoomDetailPlayerInfoStart(Action<PvpRoomPalyerInfo[]> dst, long room_uid) =>
        NetManager.inst.ExchangePacket<PvpRoomDetailPlayerInfoResponsePacket>(reply => dst(reply.playerInfoS!), new PvpRoomDetailPlayerInfoRequest(room_uid));
}
