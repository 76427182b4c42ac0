public sealed class GuildApplicationRefuseRequest(int guild_no, int charactor_no) : RequestPacket
{
    public int guild_no = guild_no;
    public int charactor_no = charactor_no;

    public override void Body(Codec c)
    {
        c.I32(ref guild_no);
        c.I32(ref charactor_no);
    }
}

public sealed class GuildApplicationRefuseRespons : ResultResponsePacket;
