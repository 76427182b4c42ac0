/// <summary>Expels a guild from an alliance.</summary>
public sealed class SiegeAllianceForceReleaseRequest(int guild_no, int alli_no) : RequestPacket
{
    public int guild_no = guild_no;
    public int alli_no = alli_no;

    public override void Body(Codec c)
    {
        // Both values are plain integers, so swapping these calls would exchange guild and
        // alliance in the packet without an error.
        c.I32(ref guild_no);
        c.I32(ref alli_no);
    }
}

public sealed class SiegeAllianceForceReleaseResponse : ResultResponsePacket;
