/// <summary>Accepts (1) or declines to become the master.</summary>
public sealed class GuildChangeMasterAnsRequest(int ans) : RequestPacket
{
    public int ans = ans;

    public override void Body(Codec c) => c.I32(ref ans);
}

public sealed class GuildChangeMasterAnsResponse : ResultResponsePacket;
