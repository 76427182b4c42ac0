/// <summary>
/// Requests the guild's state in a tournament and leaves reading the reply to
/// OGvGGetAffTableData.Body.
/// </summary>
public sealed class OGvGGetAffTableRequest(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

public sealed class OGvGGetAffTableResponse : ResponsePacket
{
    public OGvGGetAffTableData info;

    public override void Body(Codec c) => info.Body(c);
}
