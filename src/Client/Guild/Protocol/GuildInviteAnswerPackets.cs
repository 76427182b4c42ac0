public sealed class GuildInviteAnswerRequest(int ask_chara_no, int ask_guild_no, bool yes) : RequestPacket
{
    public int ask_chara_no = ask_chara_no;
    public int ask_guild_no = ask_guild_no;
    public bool yes = yes;

    public override void Body(Codec c)
    {
        c.I32(ref ask_chara_no);
        c.I32(ref ask_guild_no);
        c.Bool(ref yes);
    }
}

public sealed class GuildInviteAnswerResponsePacket : ResultResponsePacket;
