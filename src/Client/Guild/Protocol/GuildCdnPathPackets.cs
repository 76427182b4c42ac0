/// <summary>Requests the folder from which a guild's emblem can be downloaded.</summary>
public sealed class GuildCdnPathRequest(int guild_no) : RequestPacket
{
    public int guild_no = guild_no;

    public override void Body(Codec c) => c.I32(ref guild_no);
}

public sealed class GuildCdnPathRespons : ResponsePacket
{
    public ServerApiResult result;
    public int guild_no;
    public string? path;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref guild_no);
        c.Str16(ref path);
    }
}
