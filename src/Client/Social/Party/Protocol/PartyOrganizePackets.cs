/// <summary>Founds a party without asking anybody.</summary>
public sealed class PartyOrganizeRequest() : EmptyRequestPacket(PacketType.PARTY_ORGANIZE);

public sealed class PartyOrganizeResponse : ResponsePacket
{
    public ServerApiResult result;

    public override void Body(Codec c) => c.U8(ref result);
}

/// <summary>Leaves the party. Nothing comes back.</summary>
public sealed class PartyLeaveRequest() : EmptyRequestPacket(PacketType.PARTY_LEAVE);

/// <summary>Puts somebody out of the party. Nothing comes back.</summary>
public sealed class PartyExpelRequest(int playerNo) : RequestPacket
{
    public int playerNo = playerNo;

    public PartyExpelRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PARTY_EXPEL;

    public override void Body(Codec c) => c.I32(ref playerNo);
}
