using System.Runtime.CompilerServices;
using static PacketType;

static class DyxGuildBattlePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<DyxGuildBattleGetScoreRequest, DyxGuildBattleGetScoreResponsePacket>(PACKET_TYPE_DYX_GUILD_BATTLE_GET_SCORE);
        PacketRegistry.Add<DyxGuildBattleGetResultRequest, DyxGuildBattleGetResultResponsePacket>(PACKET_TYPE_DYX_GUILD_BATTLE_GET_RESULT);
        PacketRegistry.AddReply<DyxGuildBattleNotifyStartResponsePacket>(PACKET_TYPE_DYX_GUILD_BATTLE_NOTIFY_START);
        PacketRegistry.AddReply<DyxGuildBattleNotifyFinishResponsePacket>(PACKET_TYPE_DYX_GUILD_BATTLE_NOTIFY_FINISH);
    }
}

public sealed class DyxGuildBattleGetScoreRequest : EmptyRequestPacket;

/// <summary>Score of the player's team in a guild battle. Times are in seconds.</summary>
public sealed class DyxGuildBattleGetScoreResponsePacket : ResponsePacket
{
    public int restTime, startRestTime;
    public int rank, totalCoreKill;
    public string? leaderGuildName = "";

    public override void Body(Codec c)
    {
        c.I32(ref restTime);
        c.I32(ref startRestTime);
        c.I32(ref rank);
        c.I32(ref totalCoreKill);
        if (c.More())
            c.Str8(ref leaderGuildName);
    }
}

public sealed class DyxGuildBattleGetResultRequest : EmptyRequestPacket;

/// <summary>Results of all teams and their guilds, and of the player's own team.</summary>
public sealed class DyxGuildBattleGetResultResponsePacket : ResponsePacket
{
    public EventPacketDefine.DyxGuildBattleScoreInfo[]? infoS;
    public int myLeaderGuildNo, myRank, myTotalCoreKill;
    public string? myLeaderGuildName;

    public override void Body(Codec c)
    {
        c.List32(ref infoS, (c, ref side) =>
        {
            c.I32(ref side.rank);
            c.I32(ref side.leaderGuildNo);
            c.Str8(ref side.leaderGuildName);
            c.I32(ref side.totalCoreKillCount);
            c.List32(ref side.guildData, (c, ref guild) =>
            {
                c.I32(ref guild.guildNo);
                c.Str8(ref guild.guildName);
                c.I32(ref guild.coreKillCount);
            });
        });
        c.I32(ref myLeaderGuildNo);
        c.I32(ref myRank);
        c.I32(ref myTotalCoreKill);
        c.Str8(ref myLeaderGuildName);
    }
}

// The server announces the start and the end of a guild battle. The client reads these messages, but shows nothing.

public sealed class DyxGuildBattleNotifyStartResponsePacket : EmptyResponsePacket;

public sealed class DyxGuildBattleNotifyFinishResponsePacket : EmptyResponsePacket;

public static partial class EventPacketDefine
{
    public struct DyxGuildBattleScoreInfo
    {
        public int rank, leaderGuildNo, totalCoreKillCount;
        public string? leaderGuildName;
        public DyxGuildBattleGuildInfo[]? guildData;
    }

    public struct DyxGuildBattleGuildInfo
    {
        public int guildNo, coreKillCount;
        public string? guildName;
    }
}
