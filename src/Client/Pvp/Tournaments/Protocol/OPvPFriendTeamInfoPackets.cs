/// <summary>Requests the teams of the player's friends.</summary>
public sealed class OPvPFriendTeamInfoRequest(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

public sealed class OPvPFriendTeamInfoResponse : ResponsePacket
{
    public OfficialPvpTeamdata[]? infoS = [];

    /// <summary>
    /// Reads the full team with all eight fields, unlike OPvPGetCallForJobListResponse, which reads
    /// four of them for each team.
    /// </summary>
    public override void Body(Codec c) => c.List8(ref infoS, (c, ref item) => item.Body(c));
}
