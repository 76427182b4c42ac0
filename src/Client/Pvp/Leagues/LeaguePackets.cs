/*
 * Defines three league queries about a character and registers each with the response that answers
 * it. The queries differ only in the packet id that they hand to the shared base, which sends the
 * character number as the whole body. Register runs when the module loads, so nothing has to call
 * it.
 */
using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Asks about a character in the league; -1 is the own one.</summary>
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
        // The 0 only satisfies the constructor. Body passes the field by ref, so a codec that
        // reads can replace it.
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_GET_STATUS, () => new LeagueStatusGetRequest(0), () => new LeagueStatusGetResponse());
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_GET_RESULT, () => new LeagueResultGetRequest(0), () => new LeagueResultGetResponse());
        PacketRegistry.Add(PACKET_TYPE_LEAGUE_GET_LAST_STATUS, () => new LeagueLastStatusGetRequest(0), () => new LeagueLastStatusGetResponse());
    }
}
