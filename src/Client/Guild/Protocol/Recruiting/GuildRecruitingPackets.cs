using System.Runtime.CompilerServices;
using static PacketType;

static class GuildRecruitingPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_GUILD_RECRUITMENT_SET_KBN, () => new GuildRecruitSetRequest(), () => new GuildRecruitSetRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_RECRUITMENT_GET_KBN, () => new GuildRecruitGetRequest(), () => new GuildRecruitGetRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_RECRUITMENT_LIST_KBN, () => new GuildRecruitListRequest(), null);
        PacketRegistry.Add(PACKET_TYPE_GUILD_RECRUITMENT_LIST_ORDER, () => new GuildRecruitListRequestOrder(), () => new GuildRecruitListRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_LIST_RECRUITMENT_RECOMMENDED, () => new GuildRecruitListRecommended(), () => new GuildRecruitListRecommendedRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_APPLICATION_SET_KBN, () => new GuildApplicationSetRequest(), () => new GuildApplicationSetRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_APPLICATION_GET_KBN, () => new GuildApplicationGetRequest(), () => new GuildApplicationGetRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_APPLICATION_LIST_KBN, () => new GuildApplicationListRequest(), () => new GuildApplicationListRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_APPLICATION_REFUSE_KBN, () => new GuildApplicationRefuseRequest(), () => new GuildApplicationRefuseRespons());
    }
}
