/// <summary>Asks another guild to merge the player's guild into theirs.</summary>
public sealed class GuildMergeAskRequestPacket(int guildNo) : RequestPacket
{
    public int guildNo = guildNo;

    public override void Body(Codec c) => c.I32(ref guildNo);
}

public sealed class GuildMergeAskResponsePacket : ResultResponsePacket;

/// <summary>Tells a guild master that another guild wants to merge into their guild.</summary>
public sealed class GuildMergePromptResponsePacket : ResponsePacket
{
    public int ask_chara_no;
    public string? ask_chara_name;
    public int ask_guild_no;

    public override void Body(Codec c)
    {
        c.I32(ref ask_chara_no);
        c.Str16(ref ask_chara_name);
        c.I32(ref ask_guild_no);
    }
}
