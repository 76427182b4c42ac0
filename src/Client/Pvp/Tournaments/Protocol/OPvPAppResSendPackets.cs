/// <summary>Accepts (1) or rejects (-1) a player who has applied to join the team.</summary>
public sealed class OPvPAnsAppResultSendRequest(int to_char_no, int ans, int tournamentNo) : RequestPacket
{
    public int to_char_no = to_char_no;
    public int ans = ans;
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c)
    {
        c.I32(ref to_char_no);
        c.I32(ref ans);
        c.I32(ref tournamentNo);
    }
}

public sealed class OPvPAppResSendResponse : ResultResponsePacket;
