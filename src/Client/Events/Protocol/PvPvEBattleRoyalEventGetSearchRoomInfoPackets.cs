/// <summary>
/// The request hands its packet type to the base constructor, and the response carries a result
/// code followed by the event's number.
/// </summary>
public sealed class PvPvEBattleRoyalEventGetSearchRoomInfoRequest() : EmptyRequestPacket(PacketType.PACKET_TYPE_PVPVE_BATTLE_ROYAL_EVENT_GET_SEARCH_ROOM_INFO);

/// <summary>For which event rooms are open.</summary>
public sealed class PvPvEBattleRoyalEventGetSearchRoomInfoResponse : ResponsePacket
{
    public ServerApiResult result;
    public int evendId;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref evendId);
    }
}
