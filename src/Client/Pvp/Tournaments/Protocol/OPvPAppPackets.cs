/// <summary>Sends an application to join a team.</summary>
public sealed class OPvPAppRequest(int team_no, int tournamentNo) : RequestPacket
{
    public int team_no = team_no;
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c)
    {
        // The team number goes first here, whereas OPvPGetTeamInfoRequest and
        // OPvPTeamMemberRequest send the tournament number first.
        c.I32(ref team_no);
        c.I32(ref tournamentNo);
    }
}

public sealed class OPvPAppResponse : ResultResponsePacket;
