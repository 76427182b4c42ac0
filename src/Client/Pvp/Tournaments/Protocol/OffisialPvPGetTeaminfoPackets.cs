public sealed class OPvPGetTeamInfoRequest(int tournamentNo, int teamNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;
    public int teamNo = teamNo;

    public override void Body(Codec c)
    {
        c.I32(ref tournamentNo);
        c.I32(ref teamNo);
    }
}

public sealed class OffisialPvPGetTeaminfoResponse : ResponsePacket
{
    public OfficialPvpTeamdata infoS;

    /// <summary>Set on the client.</summary>
    public bool exist_repeat;

    // The team stands there twice.
    public override void Body(Codec c)
    {
        infoS.Body(c);
        infoS.Body(c);
    }
}
