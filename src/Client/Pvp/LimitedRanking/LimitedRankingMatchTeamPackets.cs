public sealed class LimitedRankingMatchDataInitRequest : EmptyRequestPacket;
public sealed class LimitedRankingMatchDataInitResponse : ResultResponsePacket;

public sealed class LimitedRankingMatchJoinTeamRequest : EmptyRequestPacket;
public sealed class LimitedRankingMatchJoinTeamResponse : ResultResponsePacket;

public sealed class LimitedRankingMatchLeaveTeamRequest : EmptyRequestPacket;
public sealed class LimitedRankingMatchLeaveTeamResponse : ResultResponsePacket;

public sealed class LimitedRankingMatchForceLeaveTeamRequest(int targetChrNo) : RequestPacket
{
    public int targetChrNo = targetChrNo;

    public override void Body(Codec c) => c.I32(ref targetChrNo);
}

public sealed class LimitedRankingMatchForceLeaveTeamResponse : ResultResponsePacket;
