using System.Runtime.CompilerServices;
using static PacketType;

static class GuildRecruitingPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<GuildRecruitSetRequest, GuildRecruitSetRespons>(PACKET_TYPE_GUILD_RECRUITMENT_SET_KBN);
        PacketRegistry.Add<GuildRecruitGetRequest, GuildRecruitGetRespons>(PACKET_TYPE_GUILD_RECRUITMENT_GET_KBN);
        PacketRegistry.AddRequest<GuildRecruitListRequest>(PACKET_TYPE_GUILD_RECRUITMENT_LIST_KBN);
        PacketRegistry.Add<GuildRecruitListRequestOrder, GuildRecruitListRespons>(PACKET_TYPE_GUILD_RECRUITMENT_LIST_ORDER);
        PacketRegistry.Add<GuildRecruitListRecommended, GuildRecruitListRecommendedRespons>(PACKET_TYPE_GUILD_LIST_RECRUITMENT_RECOMMENDED);
        PacketRegistry.Add<GuildApplicationSetRequest, GuildApplicationSetRespons>(PACKET_TYPE_GUILD_APPLICATION_SET_KBN);
        PacketRegistry.Add<GuildApplicationGetRequest, GuildApplicationGetRespons>(PACKET_TYPE_GUILD_APPLICATION_GET_KBN);
        PacketRegistry.Add<GuildApplicationListRequest, GuildApplicationListRespons>(PACKET_TYPE_GUILD_APPLICATION_LIST_KBN);
        PacketRegistry.Add<GuildApplicationRefuseRequest, GuildApplicationRefuseRespons>(PACKET_TYPE_GUILD_APPLICATION_REFUSE_KBN);
    }
}
