/// <summary>Creates a party with the player as its only member.</summary>
public sealed class PartyOrganizeRequest : EmptyRequestPacket;

public sealed class PartyOrganizeResponse : ResponsePacket
{
    public ServerApiResult result;

    public override void Body(Codec c) => c.U8(ref result);
}

/// <summary>Leaves the party. The server does not respond.</summary>
public sealed class PartyLeaveRequest : EmptyRequestPacket;

/// <summary>Removes a member from the party. The server does not respond.</summary>
public sealed class PartyExpelRequest(int playerNo) : RequestPacket
{
    public int playerNo = playerNo;

    public override void Body(Codec c) => c.I32(ref playerNo);
}
