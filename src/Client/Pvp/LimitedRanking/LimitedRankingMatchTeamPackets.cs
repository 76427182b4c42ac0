using static PacketType;

public sealed class LimitedRankingMatchDataInitRequest() : EmptyRequestPacket(PACKET_TYPE_LIMITED_RANKING_MATCH_INIT);
public sealed class LimitedRankingMatchDataInitResponse : ResultResponsePacket;

public sealed class LimitedRankingMatchJoinTeamRequest() : EmptyRequestPacket(PACKET_TYPE_LIMITED_RANKING_MATCH_JOIN_TEAM);
public sealed class LimitedRankingMatchJoinTeamResponse : ResultResponsePacket;

public sealed class LimitedRankingMatchLeaveTeamRequest() : EmptyRequestPacket(PACKET_TYPE_LIMITED_RANKING_MATCH_LEAVE_TEAM);
public sealed class LimitedRankingMatchLeaveTeamResponse : ResultResponsePacket;

public sealed class LimitedRankingMatchForceLeaveTeamRequest(int targetChrNo) : RequestPacket
{
    public int targetChrNo = targetChrNo;

    public override int packetId => (int)PACKET_TYPE_LIMITED_RANKING_MATCH_FORCE_LEAVE_TEAM;

    public override void Body(Codec c) => c.I32(ref targetChrNo);
}

public sealed class LimitedRankingMatchForceLeaveTeamResponse : ResultResponsePacket;
