public partial class CommonApi
{
    const int OwnCharacter = -1;

    public static TaskHandle LeagueStatusGetStart(Action<LeagueStatusGetResponse> dst, int character_no = OwnCharacter) =>
        NetManager.inst.ExchangePacket(dst, new LeagueStatusGetRequest(character_no));

    public static TaskHandle LeagueResultGetStart(Action<LeagueResultGetResponse> dst, int character_no = OwnCharacter) =>
        NetManager.inst.ExchangePacket(dst, new LeagueResultGetRequest(character_no));

    public static TaskHandle LeagueLastStatusGetStart(Action<LeagueLastStatusGetResponse> dst, int character_no = OwnCharacter) =>
        NetManager.inst.ExchangePacket(dst, new LeagueLastStatusGetRequest(character_no));

    /// <summary>Which trophies a character has from rankings.</summary>
    public static TaskHandle GetTrophyRanking(Action<TrophyRankingResponsePacket> dst, int playerNo) =>
        NetManager.inst.ExchangePacket(dst, new TrophyRankingRequestPacket(playerNo));
}
