/// <summary>Asks for the teams of the own friends.</summary>
public sealed class OPvPFriendTeamInfoRequest(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public OPvPFriendTeamInfoRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_OFFICIAL_PVP_GET_FRIEND_TEAM_INFO;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

public sealed class OPvPFriendTeamInfoResponse : ResponsePacket
{
    public OfficialPvpTeamdata[]? infoS = [];

    public override void Body(Codec c) => c.List8(ref infoS, (c, ref item) => item.Body(c));
}
