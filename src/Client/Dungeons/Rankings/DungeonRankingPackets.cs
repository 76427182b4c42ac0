using System.Runtime.CompilerServices;
using static PacketType;

static class DungeonRankingPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_TECHNICAL_BATTLE_RANKING, () => new TechnicalBattleRankingRequestPacket(), () => new TechnicalBattleRankingResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_TECHNICAL_BATTLE_BEST_RANKING_LIST, () => new TechnicalBattleBestRankingListRequest(),
            () => new TechnicalBattleBestRankingListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_DEFENSE_RANKING, () => new DefenseRankingRequestPacket(), () => new DefenseRankingResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_DEFENSE_RANKING_DETAIL, () => new DefenseRankingDetailRequestPacket(), () => new DefenseRankingDetailResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_DEFENSE_GUILD_RANKING, () => new DefenseGuildRankingRequestPacket(), () => new DefenseGuildRankingResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_DEFENSE_ALLIANCE_RANKING, () => new DefenseAllianceRankingRequestPacket(), () => new DefenseAllianceRankingResponsePacket());
    }
}
