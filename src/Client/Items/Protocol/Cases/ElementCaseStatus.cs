public sealed class ElementCaseGetAddStatusRequest : EmptyRequestPacket;

/// <summary>
/// Protection that the element case gives from each element, and the part of it that comes from beads (soul gems); 0.5 means 50 percent.
/// </summary>
public sealed class ElementCaseGetAddStatusResponse : ResponsePacket
{
    public float regist_fire, regist_water, regist_wind, regist_earth, regist_light, regist_dark, regist_normal;
    public float soulgem_regist_fire, soulgem_regist_water, soulgem_regist_wind, soulgem_regist_earth, soulgem_regist_light,
        soulgem_regist_dark, soulgem_regist_normal;

    public override void Body(Codec c)
    {
        c.F32(ref regist_fire);
        c.F32(ref regist_water);
        c.F32(ref regist_wind);
        c.F32(ref regist_earth);
        c.F32(ref regist_light);
        c.F32(ref regist_dark);
        if (c.More())
        {
            c.F32(ref soulgem_regist_fire);
            c.F32(ref soulgem_regist_water);
            c.F32(ref soulgem_regist_wind);
            c.F32(ref soulgem_regist_earth);
            c.F32(ref soulgem_regist_light);
            c.F32(ref soulgem_regist_dark);
        }
        if (!c.More())
            return;
        c.F32(ref regist_normal);
        c.F32(ref soulgem_regist_normal);
    }
}

public sealed class HighElementCaseGetStatusRequest : EmptyRequestPacket;

/// <summary>Bonuses that the element case gives to the player's own attacks, and protection that it gives from attacks of others.</summary>
public sealed class HighElementCaseGetStatusResponsePacket : ResponsePacket
{
    public HighElementCaseStatus[]? up_statusS = [], resist_statusS = [];

    public override void Body(Codec c)
    {
        c.List32(ref up_statusS, HighElementCaseStatus.Fields);
        c.List32(ref resist_statusS, HighElementCaseStatus.Fields);
    }
}

public struct HighElementCaseStatus
{
    /// <summary>ID of the level 1 version of this element.</summary>
    public int attribute;
    public float level;

    /// <summary>Size of the bonus; 0.5 means 50 percent.</summary>
    public float value;

    internal static void Fields(Codec c, ref HighElementCaseStatus status)
    {
        c.I32(ref status.attribute);
        c.F32(ref status.level);
        c.F32(ref status.value);
    }
}
