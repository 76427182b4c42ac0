/// <summary>Requests the player's team and the number of battles that it can still fight.</summary>
public sealed class OPvPGetAffTableRequest(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

public sealed class OPvPGetAffTableResponse : ResponsePacket
{
    public int team_no, possTimes, final_flg;

    public override void Body(Codec c)
    {
        c.I32(ref team_no);
        c.I32(ref possTimes);
        c.I32(ref final_flg);
    }
}
