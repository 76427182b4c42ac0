/// <summary>Requests the answer to the player's application to join a team.</summary>
public sealed class OfficialPvPRecAppAnsRequest(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

public sealed class OPvPRecAppResponse : ResponsePacket
{
    public OfficialPvPAppRecData info;

    public override void Body(Codec c) => info.Body(c);
}
