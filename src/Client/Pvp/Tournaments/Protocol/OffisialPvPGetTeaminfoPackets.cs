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

    /// <summary>Always false, because the message does not contain this value.</summary>
    public bool exist_repeat;

    // The message contains the same team twice, so read it twice.
    public override void Body(Codec c)
    {
        infoS.Body(c);
        infoS.Body(c);
    }
}
