using System.Runtime.CompilerServices;
using static PacketType;

static class ContestPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_AVATAR_NICE_RANKING_ENTRY, () => new AvatarNiceRankingEntryRequest(), () => new AvatarNiceRankingEntryResponse());
        PacketRegistry.Add(PACKET_TYPE_AVATAR_NICE_VOTE, () => new AvatarNiceVoteRequest(), () => new AvatarNiceVoteResponse());
        PacketRegistry.Add(PACKET_TYPE_AVATAR_NICE_GET_ENTRY_STATUS, () => new AvatarNiceGetEntryStatusRequest(), () => new AvatarNiceGetEntryStatusResponse());
        PacketRegistry.Add(PACKET_TYPE_AVATAR_NICE_GET_RANKING, () => new AvatarNiceRankingRequestPacket(), () => new AvatarNiceRankingResponse());
        PacketRegistry.Add(PACKET_TYPE_AVATAR_NICE_VOTE_CHECK, () => new AvatarNiceIsVoteCheckRequest(), () => new AvatarNiceIsVoteCheckResponse());
        PacketRegistry.Add(PACKET_TYPE_AVATAR_NICE_GET_RANKING_V2, () => new AvatarNiceRankingV2RequestPacket(), () => new AvatarNiceRankingV2Response());
        PacketRegistry.Add(PACKET_TYPE_AVATAR_NICE_GET_PAST_RANKING, () => new AvatarNicePastRankingRequestPacket(), () => new AvatarNicePastRankingResponse());
    }
}
