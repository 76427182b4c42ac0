using System.Runtime.CompilerServices;
using static PacketType;

static class GuildRankingPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_GUILD_INSPECTION_RANKING_LIST,
            () => new GuildInspectionRankingListRequestPacket(), () => new GuildInspectionRankingListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_INSPECTION_RANKING_MY_RANK, () => new GuildInspectionRankingMyRankRequestPacket(),
            () => new GuildInspectionRankingMyRankResponsePacket());
    }
}
