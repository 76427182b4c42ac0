/// <summary>Begins or ends looking for guilds, for the own alliance.</summary>
public sealed class SiegeRecuitFlgOnOffRequest : EmptyRequestPacket;

public sealed class SiegeRecuitFlgOnOffResponse : ResultResponsePacket;

/// <summary>Asks an alliance to take in the own guild.</summary>
public sealed class SiegeSendAppRequest(int alliance_no) : RequestPacket
{
    public int alliance_no = alliance_no;

    public override void Body(Codec c) => c.I32(ref alliance_no);
}

public sealed class SiegeSendAppResponse : ResultResponsePacket;

/// <summary>Asks which guilds would like to join the own alliance.</summary>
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

/// <summary>Answers such a guild.</summary>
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

/// <summary>Asks what became of the own guild's application.</summary>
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

/// <summary>The answer of an alliance, under the name of the guild that leads it; 0 while there is none.</summary>
public struct AllianceApp
{
    public string? guild_name;
    public int res;
}

/// <summary>Lets a guild leave its alliance.</summary>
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
