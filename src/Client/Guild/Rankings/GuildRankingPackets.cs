using System.Runtime.CompilerServices;
using static PacketType;

static class GuildRankingPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<GuildInspectionRankingListRequestPacket, GuildInspectionRankingListResponsePacket>(
            PACKET_TYPE_GUILD_INSPECTION_RANKING_LIST);
        PacketRegistry.Add<GuildInspectionRankingMyRankRequestPacket, GuildInspectionRankingMyRankResponsePacket>(
            PACKET_TYPE_GUILD_INSPECTION_RANKING_MY_RANK);
    }
}
