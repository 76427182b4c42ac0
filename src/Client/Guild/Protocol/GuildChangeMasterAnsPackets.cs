/// <summary>Accepts (1) or declines (0) the offer to become the guild's master.</summary>
public sealed class GuildChangeMasterAnsRequest(int ans) : RequestPacket
{
    public int ans = ans;

    public override void Body(Codec c) => c.I32(ref ans);
}

public sealed class GuildChangeMasterAnsResponse : ResultResponsePacket;
