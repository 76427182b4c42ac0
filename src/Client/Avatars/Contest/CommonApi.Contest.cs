public partial class CommonApi
{
    /// <summary>Enters the current costume contest with the character's current appearance.</summary>
    public static TaskHandle AvatarNiceRankingEntryStart(Action<AvatarNiceRankingEntryResponse> dst) =>
        NetManager.inst.ExchangePacket(dst, new AvatarNiceRankingEntryRequest());

    public static TaskHandle AvatarNiceVoteStart(Action<AvatarNiceVoteResponse> dst, int characterNo) =>
        NetManager.inst.ExchangePacket(dst, new AvatarNiceVoteRequest(characterNo));

    /// <summary>
    /// Requests a character's entry in a costume contest. The ID 0 stands for the player's character or for the current contest.
    /// </summary>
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

    /// <summary>Requests a part of the ranking of an earlier costume contest.</summary>
    /// <param name="dst">Receives the response.</param>
    /// <param name="pastNum">How many contests to go back; 1 for the latest one that has ended.</param>
    /// <param name="startIndex">Number of ranks to skip.</param>
    /// <param name="dataCount">Number of ranks to request.</param>
    public static TaskHandle AvatarNicePastRankingGetStart(Action<AvatarNicePastRankingResponse> dst, int pastNum, int startIndex, int dataCount) =>
        NetManager.inst.ExchangePacket(dst, new AvatarNicePastRankingRequestPacket(pastNum, startIndex, dataCount));
}
