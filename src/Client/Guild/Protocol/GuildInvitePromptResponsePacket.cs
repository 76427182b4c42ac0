/// <summary>Tells the player that a guild has invited them.</summary>
public sealed class GuildInvitePromptResponsePacket : ResponsePacket
{
    public int ask_chara_no;
    public string? ask_chara_name;
    public int ask_guild_no;
    public string? message;

    public override void Body(Codec c)
    {
        c.I32(ref ask_chara_no);
        c.Str16(ref ask_chara_name);
        c.I32(ref ask_guild_no);
        c.Str16(ref message);
    }
}
