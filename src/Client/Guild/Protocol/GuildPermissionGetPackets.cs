/// <summary>Requests a character's rights in their guild.</summary>
public sealed class GuildPermissionGetRequest(int charactor_no) : RequestPacket
{
    public int charactor_no = charactor_no;

    public override void Body(Codec c) => c.I32(ref charactor_no);
}

public sealed class GuildPermissionGetRespons : ResponsePacket
{
    public int guild_no;
    public bool permission_scout, permission_garage;

    public override void Body(Codec c)
    {
        c.I32(ref guild_no);
        c.Bool(ref permission_scout);
        c.Bool(ref permission_garage);
    }
}
