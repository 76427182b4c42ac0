/*
 * Ties league packet types to their request and response classes, and defines the requests that
 * ask about one character. Those requests share a base class that sends a single number, so only
 * the type under which they are registered tells them apart. Register fills the registry when the
 * module loads, before the module's ordinary code runs, so nothing has to call it.
 */
using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Base class of requests about a character or a guild in the league; -1 stands for the player's own.</summary>
public abstract class LeagueCharacterRequest(int character_no) : RequestPacket
{
    /// <summary>
    /// A field and not a property, because Body has to pass it by ref.
    /// </summary>
    public int character_no = character_no;

    /// <summary>
    /// Sealed, so a derived request cannot add to the body. One that needs more values has to
    /// derive from RequestPacket directly, as LeaguePvRankingRequest does.
    /// </summary>
    public sealed override void Body(Codec c) => c.I32(ref character_no);
}

public sealed class LeagueStatusGetRequest(int character_no) : LeagueCharacterRequest(character_no);

public sealed class LeagueResultGetRequest(int character_no) : LeagueCharacterRequest(character_no);

public sealed class LeagueLastStatusGetRequest(int character_no) : LeagueCharacterRequest(character_no);

static class LeaguePackets
{
    /// <summary>
    /// The attribute demands a static method without parameters or result that the whole module can
    /// access; otherwise the build fails.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        // Each line pairs a request with its answer. The compiler cannot tell whether the constant
        // belongs to the pair, and a wrong one would have messages read with another layout.
        PacketRegistry.Add<LeagueDataInitRequest, LeagueDataInitResponse>(PACKET_TYPE_LEAGUE_INIT);
        PacketRegistry.Add<LeagueEntryRequest, LeagueEntryResponse>(PACKET_TYPE_LEAGUE_ENTRY_START);
        PacketRegistry.Add<LeagueEntryCancelRequest, LeagueEntryCancelResponse>(PACKET_TYPE_LEAGUE_ENTRY_CANCEL);
        PacketRegistry.Add<LeagueMatchingInfoRequest, LeagueMatchingInfoResponse>(PACKET_TYPE_LEAGUE_MATCHING_INFO);
        PacketRegistry.Add<LeaguePvRankingRequest, LeaguePvRankingResponse>(PACKET_TYPE_LEAGUE_PVP_RANKING);
        PacketRegistry.Add<LeagueStatusGetRequest, LeagueStatusGetResponse>(PACKET_TYPE_LEAGUE_GET_STATUS);
        PacketRegistry.Add<LeagueResultGetRequest, LeagueResultGetResponse>(PACKET_TYPE_LEAGUE_GET_RESULT);
        PacketRegistry.Add<LeagueLastStatusGetRequest, LeagueLastStatusGetResponse>(PACKET_TYPE_LEAGUE_GET_LAST_STATUS);
        PacketRegistry.Add<LeagueListEntryRequest, LeagueListEntryResponse>(PACKET_TYPE_LEAGUE_LIST_ENTRY);
        PacketRegistry.Add<LeagueGvDataInitRequest, LeagueGvDataInitResponse>(PACKET_TYPE_LEAGUE_GV_INIT);
        PacketRegistry.Add<LeagueGvEntryReadyRequest, LeagueGvEntryReadyResponse>(PACKET_TYPE_LEAGUE_GV_ENTRY_READY_START);
        PacketRegistry.Add<LeagueGvEntryReadyCancelRequest, LeagueGvEntryReadyCancelResponse>(PACKET_TYPE_LEAGUE_GV_ENTRY_READY_CANCEL);
        PacketRegistry.Add<LeagueGvEntryReadyInfoRequest, LeagueGvEntryReadyInfoResponse>(PACKET_TYPE_LEAGUE_GV_ENTRY_READY_INFO);
        PacketRegistry.Add<LeagueGvStatusGetRequest, LeagueGvStatusGetResponse>(PACKET_TYPE_LEAGUE_GV_GET_STATUS);
        PacketRegistry.Add<LeagueGvRankingRequest, LeagueGvRankingResponse>(PACKET_TYPE_LEAGUE_GVG_RANKING);
    }
}
