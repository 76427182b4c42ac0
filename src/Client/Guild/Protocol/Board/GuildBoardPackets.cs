using System.Runtime.CompilerServices;
using static PacketType;

static class GuildBoardPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<GuildMessagePostRequest, GuildMessagePostResponse>(PACKET_TYPE_GUILD_MESSAGE_POST);
        PacketRegistry.Add<GuildMessageListRequest, GuildMessageListResponse>(PACKET_TYPE_GUILD_MESSAGE_LIST);
        PacketRegistry.Add<GuildMessageDeleteRequest, GuildMessageDeleteResponse>(PACKET_TYPE_GUILD_MESSAGE_DELETE);
    }
}
