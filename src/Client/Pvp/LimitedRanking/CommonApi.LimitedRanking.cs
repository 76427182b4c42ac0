public partial class CommonApi
{
    public static TaskHandle LimitedRankingMatchGetRankingStart(Action<LimitedRankingMatchGetRankingResponse> dst, int startIndex, int dataCount) =>
        NetManager.inst.ExchangePacket(dst, new LimitedRankingMatchGetRankingRequestPacket(startIndex, dataCount));

    public static TaskHandle LimitedRankingMatchGetMyRankingStart(Action<LimitedRankingMatchGetMyRankingResponse> dst, int dataRange) =>
        NetManager.inst.ExchangePacket(dst, new LimitedRankingMatchGetMyRankingDataRequestPacket(dataRange));
}
