public sealed class GuildMemberRemoveRequest(int guild_no, int charactor_no, string? comment) : RequestPacket
{
    public int guild_no = guild_no;
    public int charactor_no = charactor_no;
    public string? comment = comment;

    public override void Body(Codec c)
    {
        c.I32(ref guild_no);
        c.I32(ref charactor_no);
        c.Str16(ref comment);
    }
}

public sealed class GuildMemberRemoveRespons : ResultResponsePacket;
