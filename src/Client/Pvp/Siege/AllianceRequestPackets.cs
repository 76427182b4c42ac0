/// <summary>Turns on or off whether the player's alliance accepts applications from guilds.</summary>
public sealed class SiegeRecuitFlgOnOffRequest : EmptyRequestPacket;

public sealed class SiegeRecuitFlgOnOffResponse : ResultResponsePacket;

/// <summary>Sends an application for the player's guild to join an alliance.</summary>
public sealed class SiegeSendAppRequest(int alliance_no) : RequestPacket
{
    public int alliance_no = alliance_no;

    public override void Body(Codec c) => c.I32(ref alliance_no);
}

public sealed class SiegeSendAppResponse : ResultResponsePacket;

/// <summary>Requests the guilds that have applied to join the player's alliance.</summary>
public sealed class SiegeGetAppListRequest : EmptyRequestPacket;

public sealed class SiegeGetAppListResponse : ResponsePacket
{
    public AllianceData[]? infoS = [];

    public override void Body(Codec c) => c.List8(ref infoS, (c, ref guild) =>
    {
        c.I32(ref guild.guild_no);
        c.Str8(ref guild.guild_name);
    });
}

/// <summary>Accepts or rejects the application of a guild to join the alliance.</summary>
public sealed class SiegeAnsAppResRequest(int ans, int res_guild_no) : RequestPacket
{
    public const int Accept = 1, Refuse = -1;

    public int ans = ans, res_guild_no = res_guild_no;

    public override void Body(Codec c)
    {
        c.I32(ref ans);
        c.I32(ref res_guild_no);
    }
}

public sealed class SiegeAnsAppResResponse : ResultResponsePacket;

/// <summary>Requests the answer to the application of the player's guild.</summary>
public sealed class SiegeRecAppAnsRequest : EmptyRequestPacket;

public sealed class SiegeRecAppAnsResponse : ResponsePacket
{
    public AllianceApp app;

    public override void Body(Codec c)
    {
        c.Str8(ref app.guild_name);
        c.I32(ref app.res);
    }
}

/// <summary>
/// An alliance's answer to an application, with the name of its leading guild. The answer is 0 until the alliance has decided.
/// </summary>
public struct AllianceApp
{
    public string? guild_name;
    public int res;
}

/// <summary>Removes a guild from its alliance at the guild's own request.</summary>
public sealed class SiegeAllianceReleaseRequest(int guild_no, int alli_no) : RequestPacket
{
    public int guild_no = guild_no, alli_no = alli_no;

    public override void Body(Codec c)
    {
        c.I32(ref guild_no);
        c.I32(ref alli_no);
    }
}

public sealed class SiegeAllianceReleaseResponse : ResultResponsePacket;
