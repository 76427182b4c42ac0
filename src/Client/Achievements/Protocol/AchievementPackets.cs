using System.Runtime.CompilerServices;
using static PacketType;

static class AchievementPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<AchieveClearListRequest, AchieveClearListResponsePacket>(PACKET_TYPE_ACHIEVE_CLEAR_LIST);
        PacketRegistry.Add<AchieveStatusListRequest, AchieveStatusListResponsePacket>(PACKET_TYPE_ACHIEVE_STATUS_LIST);
        PacketRegistry.Add<AchieveEventRequest, AchieveEventResponsePacket>(PACKET_TYPE_ACHIEVE_EVENT);
        PacketRegistry.AddReply<AchieveNotifyResponsePacket>(PACKET_TYPE_ACHIEVE_NOTIFY);
        PacketRegistry.Add<AchieveGainRequest, AchieveGainResponsePacket>(PACKET_TYPE_ACHIEVE_GAIN);
        PacketRegistry.Add<AchieveGainAllRequest, AchieveGainAllResponsePacket>(PACKET_TYPE_ACHIEVE_GAIN_ALL);
        PacketRegistry.Add<AchiveAccountListRequest, AchiveAccountListResponse>(PACKET_TYPE_ACHIEVE_LIST_ACCOUNT);
        PacketRegistry.Add<AchieveClearOpenItemRequest, AchieveClearOpenItemResponse>(PACKET_TYPE_ACHIEVE_CLEAR_OPEN_ITEM);
        PacketRegistry.Add<AchievCategoryFavoriteListRequest, AchievCategoryFavoriteListResponsePacket>(PACKET_TYPE_ACHIEVE_CATEGORY_FAVORITE_LIST);
        PacketRegistry.Add<AchievCategoryFavoriteRegistRequest, AchievCategoryFavoriteRegistResponsePacket>(
            PACKET_TYPE_ACHIEVE_CATEGORY_FAVORITE_REGIST);
        PacketRegistry.Add<AchievCategoryFavoriteRegistCacncelRequest, AchievCategoryFavoriteRegistCancelResponsePacket>(
            PACKET_TYPE_ACHIEVE_CATEGORY_FAVORITE_REGIST_CANCEL);
        PacketRegistry.Add<AchieveClearCountAddRewardGainRequest, AchieveClearCountAddRewardGainResponse>(
            PACKET_TYPE_ACHIEVE_CLEAR_COUNT_ADD_REWARD_GAIN);
        PacketRegistry.Add<AchieveClearCountAddRewardListRequest, AchieveClearCountAddRewardListResponse>(
            PACKET_TYPE_ACHIEVE_CLEAR_COUNT_ADD_REWARD_LIST);
        PacketRegistry.Add<MobBookListGetRequest, MobBookListGetResponse>(PACKET_TYPE_MOBBOOKLIST_GET);
    }
}
