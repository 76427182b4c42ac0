using System.Runtime.CompilerServices;
using static PacketType;

static class AchievementPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_ACHIEVE_CLEAR_LIST, () => new AchieveClearListRequest(), () => new AchieveClearListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ACHIEVE_STATUS_LIST, () => new AchieveStatusListRequest(), () => new AchieveStatusListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ACHIEVE_EVENT, () => new AchieveEventRequest(), () => new AchieveEventResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ACHIEVE_NOTIFY, null, () => new AchieveNotifyResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ACHIEVE_GAIN, () => new AchieveGainRequest(), () => new AchieveGainResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ACHIEVE_GAIN_ALL, () => new AchieveGainAllRequest(), () => new AchieveGainAllResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ACHIEVE_LIST_ACCOUNT, () => new AchiveAccountListRequest(), () => new AchiveAccountListResponse());
        PacketRegistry.Add(PACKET_TYPE_ACHIEVE_CLEAR_OPEN_ITEM, () => new AchieveClearOpenItemRequest(), () => new AchieveClearOpenItemResponse());
        PacketRegistry.Add(PACKET_TYPE_ACHIEVE_CATEGORY_FAVORITE_LIST,
            () => new AchievCategoryFavoriteListRequest(), () => new AchievCategoryFavoriteListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ACHIEVE_CATEGORY_FAVORITE_REGIST,
            () => new AchievCategoryFavoriteRegistRequest(), () => new AchievCategoryFavoriteRegistResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ACHIEVE_CATEGORY_FAVORITE_REGIST_CANCEL,
            () => new AchievCategoryFavoriteRegistCacncelRequest(), () => new AchievCategoryFavoriteRegistCancelResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ACHIEVE_CLEAR_COUNT_ADD_REWARD_GAIN,
            () => new AchieveClearCountAddRewardGainRequest(), () => new AchieveClearCountAddRewardGainResponse());
        PacketRegistry.Add(PACKET_TYPE_ACHIEVE_CLEAR_COUNT_ADD_REWARD_LIST,
            () => new AchieveClearCountAddRewardListRequest(), () => new AchieveClearCountAddRewardListResponse());
    }
}
