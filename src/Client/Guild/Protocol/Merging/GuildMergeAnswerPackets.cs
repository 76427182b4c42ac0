/// <summary>Answers a guild that wants to merge into the player's guild.</summary>
public sealed class GuildMergeAnswerRequestPacket(int ask_chara_no, int ask_guild_no, bool yes) : RequestPacket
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

public sealed class GuildMergeAnswerResponsePacket : ResultResponsePacket;

/// <summary>Tells both guild masters whether the merger was accepted.</summary>
public sealed class GuildMergeResultNotifiyResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public int target_guild_no;
    public bool answer;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref target_guild_no);
        c.Bool(ref answer);
    }
}
