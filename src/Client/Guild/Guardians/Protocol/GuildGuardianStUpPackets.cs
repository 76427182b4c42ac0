/// <summary>Base class of requests with the total status points that a guardian should have.</summary>
public abstract class GuildGuardianStatusRequest : RequestPacket
{
    public long uid;
    public int mhp, atk, matk, def, mdef, cri;

    public sealed override void Body(Codec c)
    {
        c.I64(ref uid);
        c.I32(ref mhp);
        c.I32(ref atk);
        c.I32(ref matk);
        c.I32(ref def);
        c.I32(ref mdef);
        c.I32(ref cri);
    }
}

/// <summary>Asks whether a guardian can have these status points, without spending them.</summary>
public sealed class GuildGuardianStUpConfirmRequest : GuildGuardianStatusRequest;

public sealed class GuildGuardianStUpConfirmResponse : ResponsePacket
{
    public ServerApiResult result;
    public string? proxy_text;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.Str16(ref proxy_text);
    }
}

public sealed class GuildGuardianStUpRequest : GuildGuardianStatusRequest;

public sealed class GuildGuardianStUpResponse : ResultResponsePacket;
