using static LeagueUtil;
using static LeagueUtilBase;

public partial class CommonApi
{
    /// <summary>Stands for the player's own character or guild in requests.</summary>
    const int Own = -1;

    const int EveryFeature = 1;

    /// <summary>Asks the server to prepare the player's data for the league.</summary>
    public static TaskHandle LeagueDataInitStart(Action<LeagueDataInitResponse> dst) => NetManager.inst.ExchangePacket(dst, new LeagueDataInitRequest());

    public static TaskHandle LeagueStatusGetStart(Action<LeagueStatusGetResponse> dst, int character_no = Own) =>
        NetManager.inst.ExchangePacket(dst, new LeagueStatusGetRequest(character_no));

    public static TaskHandle LeagueResultGetStart(Action<LeagueResultGetResponse> dst, int character_no = Own) =>
        NetManager.inst.ExchangePacket(dst, new LeagueResultGetRequest(character_no));

    public static TaskHandle LeagueLastStatusGetStart(Action<LeagueLastStatusGetResponse> dst, int character_no = Own) =>
        NetManager.inst.ExchangePacket(dst, new LeagueLastStatusGetRequest(character_no));

    /// <summary>Starts the search for an opponent.</summary>
    public static TaskHandle LeagueEntryStart(Action<LeagueEntryResponse> dst, EntryRule entryRule) =>
        NetManager.inst.ExchangePacket(dst, new LeagueEntryRequest(entryRule));

    public static TaskHandle LeagueEntryCancelStart(Action<LeagueEntryCancelResponse> dst) => NetManager.inst.ExchangePacket(dst, new LeagueEntryCancelRequest());

    /// <summary>Requests the remaining time of the search for an opponent.</summary>
    public static TaskHandle LeagueGetMatchingInfoStart(Action<LeagueMatchingInfoResponse> dst) =>
        NetManager.inst.ExchangePacket(dst, new LeagueMatchingInfoRequest());

    public static TaskHandle LeagueGetPvRankingStart(Action<PvpTotalRanking[]> dst, RankingType type, int feature_no = EveryFeature) =>
        LeagueRanking(dst, new(type, false, feature_no));

    public static TaskHandle LeagueGetLastPvRankingStart(Action<PvpTotalRanking[]> dst, RankingType type, int feature_no = EveryFeature) =>
        LeagueRanking(dst, new(type, true, feature_no));

    /// <summary>Requests the league fights that spectators can watch, if they are fought under one of the two given rules.</summary>
    public static TaskHandle LeagueListRoomForInspectStart(Action<long, PvpRoomInfo[]> dst, EntryRule leagueEntryRule1, EntryRule leagueEntryRule2) =>
        NetManager.inst.ExchangePacket<PvpListRoomResponsePacket>(reply => dst(reply.reserve_map_uid, reply.infoS ?? []),
            new PvpListRequest(true, 0, PvpRoomMode.League, PvRuleElement.TeamType.FREE, 0, false, leagueEntryRule1, leagueEntryRule2));

    /// <summary>Requests the trophies that a character has won in rankings.</summary>
    public static TaskHandle GetTrophyRanking(Action<TrophyRankingResponsePacket> dst, int playerNo) =>
        NetManager.inst.ExchangePacket(dst, new TrophyRankingRequestPacket(playerNo));

    static TaskHandle LeagueRanking(Action<PvpTotalRanking[]> dst, LeaguePvRankingRequest request) =>
        NetManager.inst.ExchangePacket<LeaguePvRankingResponse>(reply => dst(reply.infoS ?? []), request);
}
