/// <summary>Requests the players who have applied to join the player's team.</summary>
public sealed class OPvPGetAppListRequest(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

public sealed class OPvPappListResponse : ResponsePacket
{
    public OfficialPvpAppData[]? infoS = [];

    public override void Body(Codec c) => c.List8(ref infoS, (c, ref item) => item.Body(c));
}
