/*
 * Ties each request type of the costume contest to its response type and packet type.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class ContestPackets
{
    /// <summary>
    /// The runtime calls this once when the module is initialized, so no explicit call is needed.
    /// The method must stay static, parameterless and void.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<AvatarNiceRankingEntryRequest, AvatarNiceRankingEntryResponse>(PACKET_TYPE_AVATAR_NICE_RANKING_ENTRY);
        PacketRegistry.Add<AvatarNiceVoteRequest, AvatarNiceVoteResponse>(PACKET_TYPE_AVATAR_NICE_VOTE);
        PacketRegistry.Add<AvatarNiceGetEntryStatusRequest, AvatarNiceGetEntryStatusResponse>(PACKET_TYPE_AVATAR_NICE_GET_ENTRY_STATUS);
        // One pair serves the current and the last ranking, because the request's isLast flag
        // tells them apart.
        PacketRegistry.Add<AvatarNiceRankingRequestPacket, AvatarNiceRankingResponse>(PACKET_TYPE_AVATAR_NICE_GET_RANKING);
        PacketRegistry.Add<AvatarNiceIsVoteCheckRequest, AvatarNiceIsVoteCheckResponse>(PACKET_TYPE_AVATAR_NICE_VOTE_CHECK);
        PacketRegistry.Add<AvatarNiceRankingV2RequestPacket, AvatarNiceRankingV2Response>(PACKET_TYPE_AVATAR_NICE_GET_RANKING_V2);
        PacketRegistry.Add<AvatarNicePastRankingRequestPacket, AvatarNicePastRankingResponse>(PACKET_TYPE_AVATAR_NICE_GET_PAST_RANKING);
    }
}
