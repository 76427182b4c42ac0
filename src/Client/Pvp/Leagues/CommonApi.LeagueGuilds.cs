using static LeagueUtil;

// Requests for the league in which guilds fight each other. Nothing calls them, because this world has no such league.
public partial class CommonApi
{
    /// <summary>Requests how many players are waiting for an opponent, by rule and rank.</summary>
    public static TaskHandle LeagueListEntryStart(Action<LeagueListEntryResponse> dst) => NetManager.inst.ExchangePacket(dst, new LeagueListEntryRequest());

    public static TaskHandle LeagueGvDataInitStart(Action<LeagueGvDataInitResponse> dst) => NetManager.inst.ExchangePacket(dst, new LeagueGvDataInitRequest());

    /// <summary>Tells the guild that the player is ready for a league battle.</summary>
    public static TaskHandle LeagueGvEntryReadyStart(Action<LeagueGvEntryReadyResponse> dst) => NetManager.inst.ExchangePacket(dst, new LeagueGvEntryReadyRequest());

    public static TaskHandle LeagueGvEntryReadyCancelStart(Action<LeagueGvEntryReadyCancelResponse> dst) =>
        NetManager.inst.ExchangePacket(dst, new LeagueGvEntryReadyCancelRequest());

    public static TaskHandle LeagueGetGvEntryReadyInfoStart(Action<LeagueGvEntryReadyInfoResponse> dst) =>
        NetManager.inst.ExchangePacket(dst, new LeagueGvEntryReadyInfoRequest());

    public static TaskHandle LeagueGvStatusGetStart(Action<LeagueGvStatusGetResponse> dst, int guild_no = Own) =>
        NetManager.inst.ExchangePacket(dst, new LeagueGvStatusGetRequest(guild_no));

    public static TaskHandle LeagueGetGvRankingStart(Action<LeagueGvRankingResponse> dst, RankingType type) =>
        NetManager.inst.ExchangePacket(dst, new LeagueGvRankingRequest(type, false));

    public static TaskHandle LeagueGetLastGvRankingStart(Action<LeagueGvRankingResponse> dst, RankingType type) =>
        NetManager.inst.ExchangePacket(dst, new LeagueGvRankingRequest(type, true));
}
