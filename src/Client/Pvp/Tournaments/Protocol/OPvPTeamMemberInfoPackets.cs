/// <summary>Requests the members of a team; -1 stands for the player's own team.</summary>
public sealed class OPvPTeamMemberRequest(int tournamentNo, int teamNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;
    public int teamNo = teamNo;

    public override void Body(Codec c)
    {
        c.I32(ref tournamentNo);
        c.I32(ref teamNo);
    }
}

public sealed class OPvPTeamMemberInfoResponse : ResponsePacket
{
    public OfficialPvPteamMemberData[]? infoS = [];

    public override void Body(Codec c) => c.List8(ref infoS, (c, ref item) => item.Body(c));
}
