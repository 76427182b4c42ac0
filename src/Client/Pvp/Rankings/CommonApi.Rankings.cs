public partial class CommonApi
{
    public static TaskHandle GetInspectionRankingStart(Action<InspectionRankingBoardOrderResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new InspectionRankingBoardOrderRequestPacket());

    public static TaskHandle GetMyInspectionRankingStart(Action<InspectionRankingBoardMyRankResponsePacket> dst, int characterNo) =>
        NetManager.inst.ExchangePacket(dst, new InspectionRankingBoardMyRankRequestPacket(characterNo));

    public static TaskHandle GetGuildInspectionRankingListStart(Action<GuildInspectionRankingListResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new GuildInspectionRankingListRequestPacket());

    public static TaskHandle GetGuildInspectionRankingMyRankStart(Action<GuildInspectionRankingMyRankResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new GuildInspectionRankingMyRankRequestPacket());

    public static TaskHandle GetSoloRankingInfo(Action<SoloRankingV2RankInfoResponsePacket> dst, int rankingId, bool currentPeriod) =>
        NetManager.inst.ExchangePacket(dst, new SoloRankingV2RankInfoRequestPacket(rankingId, !currentPeriod));

    public static TaskHandle GetGuildRankingInfo(Action<GuildRankingRankInfoResponsePacket> dst, int rankingId, bool currentPeriod) =>
        NetManager.inst.ExchangePacket(dst, new GuildRankingRankInfoRequestPacket(rankingId, !currentPeriod));

    public static TaskHandle GetSoloRankingTrophyInfo(Action<SoloRankingTrophyInfoResponsePacket> dst, int characterNo) =>
        NetManager.inst.ExchangePacket(dst, new SoloRankingTrophyInfoRequestPacket(characterNo));

    public static TaskHandle SetSoloRankingTrophy(Action<SoloRankingChangeTrophyResponsePacket> dst, int trophyId) =>
        NetManager.inst.ExchangePacket(dst, new SoloRankingChangeTrophyRequestPacket(trophyId));

    public static TaskHandle UnsetSoloRankingTrophy(Action<SoloRankingChangeTrophyResponsePacket> dst) => SetSoloRankingTrophy(dst, 0);

    /// <summary>Requests the points that the character has won in battles this week.</summary>
    public static TaskHandle GetPvpScoreStart(Action<int> dst) => GameCommandApi.CallCommand(args => dst(args.TryInt(0) ?? 0), "GetPvpScore");

    public static TaskHandle GetGuildPvpScoreStart(Action<int> dst) => GameCommandApi.CallCommand(args => dst(args.TryInt(0) ?? 0), "GetGuildPvpScore");

    public static TaskHandle PvpGetTotalRankingStart(Action<PvpTotalRanking[]> dst, PvpTotalRankingCorse corse, int touNo = 0, int featureNo = 0) =>
        NetManager.inst.ExchangePacket<PvpTotalRankingResponsePacket>(reply => dst(reply.infoS ?? []), new PvpTotalRankingRequest(corse, touNo, featureNo, false));

    public static TaskHandle PvpGetLastWeekTotalRankingStart(Action<PvpTotalRanking[]> dst, PvpTotalRankingCorse corse, int featureNo) =>
        NetManager.inst.ExchangePacket<PvpTotalRankingResponsePacket>(reply => dst(reply.infoS ?? []), new PvpTotalRankingRequest(corse, 0, featureNo, true));
}
