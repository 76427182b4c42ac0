public partial class CommonApi
{
    /// <summary>Takes part in the running contest with the look of this moment.</summary>
    public static TaskHandle AvatarNiceRankingEntryStart(Action<AvatarNiceRankingEntryResponse> dst) =>
        NetManager.inst.ExchangePacket(dst, new AvatarNiceRankingEntryRequest());

    public static TaskHandle AvatarNiceVoteStart(Action<AvatarNiceVoteResponse> dst, int characterNo) =>
        NetManager.inst.ExchangePacket(dst, new AvatarNiceVoteRequest(characterNo));

    /// <summary>With what somebody takes part. 0 stands for the own character and for the running contest.</summary>
    public static TaskHandle AvatarNiceGetEntryStatusStart(Action<AvatarNiceGetEntryStatusResponse> dst, int characterNo, int rankingId, int entryNo) =>
        NetManager.inst.ExchangePacket(dst, new AvatarNiceGetEntryStatusRequest(characterNo, rankingId, entryNo));

    public static TaskHandle AvatarNiceRankingGetStart(Action<AvatarNiceRankingResponse> dst, int startIndex, int dataCount) =>
        NetManager.inst.ExchangePacket(dst, new AvatarNiceRankingRequestPacket(startIndex, dataCount, isLast: false));

    public static TaskHandle AvatarNiceLastRankingGetStart(Action<AvatarNiceRankingResponse> dst, int startIndex, int dataCount) =>
        NetManager.inst.ExchangePacket(dst, new AvatarNiceRankingRequestPacket(startIndex, dataCount, isLast: true));

    public static TaskHandle AvatarNiceRankingV2GetStart(Action<AvatarNiceRankingV2Response> dst, int startIndex, int dataCount) =>
        NetManager.inst.ExchangePacket(dst, new AvatarNiceRankingV2RequestPacket(startIndex, dataCount, isLast: false));

    public static TaskHandle AvatarNiceLastRankingV2GetStart(Action<AvatarNiceRankingV2Response> dst, int startIndex, int dataCount) =>
        NetManager.inst.ExchangePacket(dst, new AvatarNiceRankingV2RequestPacket(startIndex, dataCount, isLast: true));

    public static TaskHandle AvatarNiceIsVoteCheckStart(Action<AvatarNiceIsVoteCheckResponse> dst, int characterNo) =>
        NetManager.inst.ExchangePacket(dst, new AvatarNiceIsVoteCheckRequest(characterNo));

    /// <param name="dst">Gets the answer.</param>
    /// <param name="pastNum">1 is the contest that ended last.</param>
    /// <param name="startIndex">How many of the best are left out.</param>
    /// <param name="dataCount">How many are wanted.</param>
    public static TaskHandle AvatarNicePastRankingGetStart(Action<AvatarNicePastRankingResponse> dst, int pastNum, int startIndex, int dataCount) =>
        NetManager.inst.ExchangePacket(dst, new AvatarNicePastRankingRequestPacket(pastNum, startIndex, dataCount));
}
