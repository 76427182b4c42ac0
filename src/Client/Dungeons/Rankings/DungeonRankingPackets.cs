using System.Runtime.CompilerServices;
using static PacketType;

static class DungeonRankingPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<TechnicalBattleRankingRequestPacket, TechnicalBattleRankingResponsePacket>(PACKET_TYPE_TECHNICAL_BATTLE_RANKING);
        PacketRegistry.Add<TechnicalBattleBestRankingListRequest, TechnicalBattleBestRankingListResponsePacket>(
            PACKET_TYPE_TECHNICAL_BATTLE_BEST_RANKING_LIST);
        PacketRegistry.Add<DefenseRankingRequestPacket, DefenseRankingResponsePacket>(PACKET_TYPE_DEFENSE_RANKING);
        PacketRegistry.Add<DefenseRankingDetailRequestPacket, DefenseRankingDetailResponsePacket>(PACKET_TYPE_DEFENSE_RANKING_DETAIL);
        PacketRegistry.Add<DefenseGuildRankingRequestPacket, DefenseGuildRankingResponsePacket>(PACKET_TYPE_DEFENSE_GUILD_RANKING);
        PacketRegistry.Add<DefenseAllianceRankingRequestPacket, DefenseAllianceRankingResponsePacket>(PACKET_TYPE_DEFENSE_ALLIANCE_RANKING);
    }
}
