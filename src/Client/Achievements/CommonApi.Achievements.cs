public partial class CommonApi
{
    /// <summary>Tells that the player has talked to somebody.</summary>
    public static TaskHandle AchieveNpcTalkEventStart(Action<ServerApiResult>? dst, int npc_id) =>
        NetManager.inst.ExchangePacket<AchieveEventResponsePacket>(reply => dst?.Invoke(reply.result), new AchieveEventRequest(AchieveEvent.NPC_TALK, npc_id));

    public static TaskHandle AchievCategoryFavoriteRegist(Action<AchievCategoryFavoriteRegistResponsePacket> dst, int categoryId) =>
        NetManager.inst.ExchangePacket(dst, new AchievCategoryFavoriteRegistRequest(categoryId));

    public static TaskHandle AchievCategoryFavoriteRegistCancel(Action<AchievCategoryFavoriteRegistCancelResponsePacket> dst, int categoryId) =>
        NetManager.inst.ExchangePacket(dst, new AchievCategoryFavoriteRegistCacncelRequest(categoryId));

    public static TaskHandle AchieveClearCountAddRewardList(Action<AchieveClearCountAddRewardListResponse> dest) =>
        NetManager.inst.ExchangePacket(dest, new AchieveClearCountAddRewardListRequest());

    public static TaskHandle AchieveClearCountAddRewardGain(Action<AchieveClearCountAddRewardGainResponse> dest, int rewardId) =>
        NetManager.inst.ExchangePacket(dest, new AchieveClearCountAddRewardGainRequest(rewardId));
}
