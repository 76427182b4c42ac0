using static LeagueUtil;
using static LeagueUtilBase;

public partial class CommonApi
{
    /// <summary>The own character or guild.</summary>
    const int Own = -1;

    const int EveryFeature = 1;

    /// <summary>Lets the server prepare the own record.</summary>
    public static TaskHandle LeagueDataInitStart(Action<LeagueDataInitResponse> dst) => NetManager.inst.ExchangePacket(dst, new LeagueDataInitRequest());

    public static TaskHandle LeagueStatusGetStart(Action<LeagueStatusGetResponse> dst, int character_no = Own) =>
        NetManager.inst.ExchangePacket(dst, new LeagueStatusGetRequest(character_no));

    public static TaskHandle LeagueResultGetStart(Action<LeagueResultGetResponse> dst, int character_no = Own) =>
        NetManager.inst.ExchangePacket(dst, new LeagueResultGetRequest(character_no));

    public static TaskHandle LeagueLastStatusGetStart(Action<LeagueLastStatusGetResponse> dst, int character_no = Own) =>
        NetManager.inst.ExchangePacket(dst, new LeagueLastStatusGetRequest(character_no));

    /// <summary>Looks for an opponent.</summary>
    public static TaskHandle LeagueEntryStart(Action<LeagueEntryResponse> dst, EntryRule entryRule) =>
        NetManager.inst.ExchangePacket(dst, new LeagueEntryRequest(entryRule));

    public static TaskHandle LeagueEntryCancelStart(Action<LeagueEntryCancelResponse> dst) => NetManager.inst.ExchangePacket(dst, new LeagueEntryCancelRequest());

    /// <summary>How long the search may still take.</summary>
    public static TaskHandle LeagueGetMatchingInfoStart(Action<LeagueMatchingInfoResponse> dst) =>
        NetManager.inst.ExchangePacket(dst, new LeagueMatchingInfoRequest());

    public static TaskHandle LeagueGetPvRankingStart(Action<PvpTotalRanking[]> dst, RankingType type, int feature_no = EveryFeature) =>
        LeagueRanking(dst, new(type, false, feature_no));

    public static TaskHandle LeagueGetLastPvRankingStart(Action<PvpTotalRanking[]> dst, RankingType type, int feature_no = EveryFeature) =>
        LeagueRanking(dst, new(type, true, feature_no));

    /// <summary>The fights by two rules that can be watched.</summary>
    public static TaskHandle LeagueListRoomForInspectStart(Action<long, PvpRoomInfo[]> dst, EntryRule leagueEntryRule1, EntryRule leagueEntryRule2) =>
        NetManager.inst.ExchangePacket<PvpListRoomResponsePacket>(reply => dst(reply.reserve_map_uid, reply.infoS ?? []),
            new PvpListRequest(true, 0, PvpRoomMode.League, PvRuleElement.TeamType.FREE, 0, false, leagueEntryRule1, leagueEntryRule2));

    /// <summary>Which trophies a character has from rankings.</summary>
    public static TaskHandle GetTrophyRanking(Action<TrophyRankingResponsePacket> dst, int playerNo) =>
        NetManager.inst.ExchangePacket(dst, new TrophyRankingRequestPacket(playerNo));

    static TaskHandle LeagueRanking(Action<PvpTotalRanking[]> dst, LeaguePvRankingRequest request) =>
        NetManager.inst.ExchangePacket<LeaguePvRankingResponse>(reply => dst(reply.infoS ?? []), request);
}
