using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Asks about a character or a guild in the league; -1 is the own one.</summary>
public abstract class LeagueCharacterRequest(PacketType id, int character_no) : RequestPacket
{
    public int character_no = character_no;

    public sealed override int packetId => (int)id;

    public sealed override void Body(Codec c) => c.I32(ref character_no);
}

public sealed class LeagueStatusGetRequest(int character_no) : LeagueCharacterRequest(PACKET_TYPE_LEAGUE_GET_STATUS, character_no);

public sealed class LeagueResultGetRequest(int character_no) : LeagueCharacterRequest(PACKET_TYPE_LEAGUE_GET_RESULT, character_no);

public sealed class LeagueLastStatusGetRequest(int character_no) : LeagueCharacterRequest(PACKET_TYPE_LEAGUE_GET_LAST_STATUS, character_no);

static class LeaguePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_INIT, () => new LeagueDataInitRequest(), () => new LeagueDataInitResponse());
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_ENTRY_START, () => new LeagueEntryRequest(default), () => new LeagueEntryResponse());
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_ENTRY_CANCEL, () => new LeagueEntryCancelRequest(), () => new LeagueEntryCancelResponse());
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_MATCHING_INFO, () => new LeagueMatchingInfoRequest(), () => new LeagueMatchingInfoResponse());
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_PVP_RANKING, () => new LeaguePvRankingRequest(default, false, 0), () => new LeaguePvRankingResponse());
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_GET_STATUS, () => new LeagueStatusGetRequest(0), () => new LeagueStatusGetResponse());
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_GET_RESULT, () => new LeagueResultGetRequest(0), () => new LeagueResultGetResponse());
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_GET_LAST_STATUS, () => new LeagueLastStatusGetRequest(0), () => new LeagueLastStatusGetResponse());
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_LIST_ENTRY, () => new LeagueListEntryRequest(), () => new LeagueListEntryResponse());
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_GV_INIT, () => new LeagueGvDataInitRequest(), () => new LeagueGvDataInitResponse());
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_GV_ENTRY_READY_START, () => new LeagueGvEntryReadyRequest(), () => new LeagueGvEntryReadyResponse());
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_GV_ENTRY_READY_CANCEL, () => new LeagueGvEntryReadyCancelRequest(), () => new LeagueGvEntryReadyCancelResponse());
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_GV_ENTRY_READY_INFO, () => new LeagueGvEntryReadyInfoRequest(), () => new LeagueGvEntryReadyInfoResponse());
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_GV_GET_STATUS, () => new LeagueGvStatusGetRequest(0), () => new LeagueGvStatusGetResponse());
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_GVG_RANKING, () => new LeagueGvRankingRequest(default, false), () => new LeagueGvRankingResponse());
    }
}
