public partial class CommonApi
{
    public static TaskHandle AchieveGetStatusListStart(Action<AchieveStatus[]> dst) =>
        NetManager.inst.ExchangePacket<AchieveStatusListResponsePacket>(reply => dst(reply.dataS!), new AchieveStatusListRequest());

    /// <summary>Requests the achievements that a character has completed; 0 stands for the player's own character.</summary>
    public static TaskHandle AchieveGetClearInfoListStart(Action<AchieveClearInfo[]> dst, int character_no = 0) =>
        NetManager.inst.ExchangePacket<AchieveClearListResponsePacket>(reply => dst(reply.clear_achieveS!), new AchieveClearListRequest(character_no));

    /// <summary>Requests only the IDs of the achievements that the player's character has completed.</summary>
    public static TaskHandle AchieveGetClearListStart(Action<int[]> dst) => AchieveGetClearInfoListStart(clears => dst([.. clears.Select(clear => clear.achive_no)]));

    /// <summary>Requests the achievements that all characters of the account share.</summary>
    public static TaskHandle AchiveAccountListGetStart(Action<AchieveClearInfo[], AchieveStatus[]> dst) =>
        NetManager.inst.ExchangePacket<AchiveAccountListResponse>(reply => dst(reply.clearS!, reply.statusS!), new AchiveAccountListRequest());

    public static TaskHandle AchieveGainStart(Action<AchieveGainResponsePacket> dst, int achieve_id) =>
        NetManager.inst.ExchangePacket(dst, new AchieveGainRequest(achieve_id));

    /// <summary>Completes an achievement immediately by using up an item.</summary>
    public static TaskHandle AchieveClearOpenItemStart(Action<ServerApiResult> dst, int achieve_id) =>
        NetManager.inst.ExchangePacket<AchieveClearOpenItemResponse>(reply => dst(reply.result), new AchieveClearOpenItemRequest(achieve_id));

    /// <summary>Tells the server that the player has talked to an NPC, because some achievements count this.</summary>
    public static TaskHandle AchieveNpcTalkEventStart(Action<ServerApiResult>? dst, int npc_id) =>
        NetManager.inst.ExchangePacket<AchieveEventResponsePacket>(reply => dst?.Invoke(reply.result), new AchieveEventRequest(AchieveEvent.NPC_TALK, npc_id));

    public static TaskHandle AchievCategoryFavoriteList(Action<AchievCategoryFavoriteListResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new AchievCategoryFavoriteListRequest());

    public static TaskHandle AchievCategoryFavoriteRegist(Action<AchievCategoryFavoriteRegistResponsePacket> dst, int categoryId) =>
        NetManager.inst.ExchangePacket(dst, new AchievCategoryFavoriteRegistRequest(categoryId));

    public static TaskHandle AchievCategoryFavoriteRegistCancel(Action<AchievCategoryFavoriteRegistCancelResponsePacket> dst, int categoryId) =>
        NetManager.inst.ExchangePacket(dst, new AchievCategoryFavoriteRegistCacncelRequest(categoryId));

    public static TaskHandle AchieveClearCountAddRewardList(Action<AchieveClearCountAddRewardListResponse> dest) =>
        NetManager.inst.ExchangePacket(dest, new AchieveClearCountAddRewardListRequest());

    public static TaskHandle AchieveClearCountAddRewardGain(Action<AchieveClearCountAddRewardGainResponse> dest, int rewardId) =>
        NetManager.inst.ExchangePacket(dest, new AchieveClearCountAddRewardGainRequest(rewardId));
}
