using System.Runtime.CompilerServices;
using static PacketType;

static class GuildBoardPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_GUILD_MESSAGE_POST, () => new GuildMessagePostRequest(), () => new GuildMessagePostResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_MESSAGE_LIST, () => new GuildMessageListRequest(), () => new GuildMessageListResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_MESSAGE_DELETE, () => new GuildMessageDeleteRequest(), () => new GuildMessageDeleteResponse());
    }
}
