// Requests for rankings with a limited time. Nothing calls them, because this world has no such ranking.
public partial class CommonApi
{
    public static TaskHandle LimitedRankingMatchGetRankingStart(Action<LimitedRankingMatchGetRankingResponse> dst, int startIndex, int dataCount) =>
        NetManager.inst.ExchangePacket(dst, new LimitedRankingMatchGetRankingRequestPacket(startIndex, dataCount));

    public static TaskHandle LimitedRankingMatchGetMyRankingStart(Action<LimitedRankingMatchGetMyRankingResponse> dst, int dataRange) =>
        NetManager.inst.ExchangePacket(dst, new LimitedRankingMatchGetMyRankingDataRequestPacket(dataRange));
}
