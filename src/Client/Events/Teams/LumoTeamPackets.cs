using System.Runtime.CompilerServices;
using static PacketType;

static class LumoTeamPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<LumoTeamGetTeamDetailRequest, LumoTeamGetTeamDetailResponse>(PACKET_TYPE_LUMOTEAM_GET_DETAIL);
        PacketRegistry.Add<LumoTeamGetTeamScoreRequest, LumoTeamGetTeamScoreResponse>(PACKET_TYPE_LUMOTEAM_GET_SCORE);
    }
}

public sealed class LumoTeamGetTeamDetailRequest : EmptyRequestPacket;

/// <summary>Teams of an event, the remaining seconds, and the seconds until it starts.</summary>
public sealed class LumoTeamGetTeamDetailResponse : ResponsePacket
{
    public int RestTime, RestStartTime;
    public EventPacketDefine.LumoTeamDetailInfo[]? InfoS;

    public override void Body(Codec c)
    {
        c.I32(ref RestTime);
        c.List16(ref InfoS, (c, ref team) =>
        {
            c.U16(ref team.TeamType);
            c.Str8(ref team.Name);
            c.U8(ref team.Red);
            c.U8(ref team.Green);
            c.U8(ref team.Blue);
            c.U8(ref team.Alpha);
            c.I32(ref team.Score);
            c.Str8(ref team.ViewIconPath);
            c.Str8(ref team.PlayerIconPath);
        });
        if (c.More())
            c.I32(ref RestStartTime);
    }
}

public sealed class LumoTeamGetTeamScoreRequest : EmptyRequestPacket;

/// <summary>Scores of the teams. The server also sends this message without a request.</summary>
public sealed class LumoTeamGetTeamScoreResponse : ResponsePacket
{
    public int RestTime, RestStartTime;
    public EventPacketDefine.LumoTeamScoreInfo[]? InfoS;

    public override void Body(Codec c)
    {
        c.I32(ref RestTime);
        c.List16(ref InfoS, (c, ref team) =>
        {
            c.U16(ref team.TeamType);
            c.I32(ref team.Score);
        });
        if (c.More())
            c.I32(ref RestStartTime);
    }
}

public static partial class EventPacketDefine
{
    public struct LumoTeamDetailInfo
    {
        public GameConstants.TeamType TeamType;
        public string? Name;
        public byte Red, Green, Blue, Alpha;
        public int Score;

        /// <summary>Paths of the team's picture and of the icon that marks its players.</summary>
        public string? ViewIconPath, PlayerIconPath;
    }

    public struct LumoTeamScoreInfo
    {
        public GameConstants.TeamType TeamType;
        public int Score;
    }
}
