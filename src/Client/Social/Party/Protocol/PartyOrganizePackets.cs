/// <summary>Founds a party without asking anybody.</summary>
public sealed class PartyOrganizeRequest : EmptyRequestPacket;

public sealed class PartyOrganizeResponse : ResponsePacket
{
    public ServerApiResult result;

    public override void Body(Codec c) => c.U8(ref result);
}

/// <summary>Leaves the party. Nothing comes back.</summary>
public sealed class PartyLeaveRequest : EmptyRequestPacket;

/// <summary>Puts somebody out of the party. Nothing comes back.</summary>
public sealed class PartyExpelRequest(int playerNo) : RequestPacket
{
    public int playerNo = playerNo;

    public override void Body(Codec c) => c.I32(ref playerNo);
}
