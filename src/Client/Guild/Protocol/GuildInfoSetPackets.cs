/// <summary>Changes the notice or the master of a guild. Values that are 0 or empty change nothing.</summary>
public sealed class GuildInfoSetRequest(int guild_no, int leader_no, string? new_name, string? new_message) : RequestPacket
{
    public int guild_no = guild_no;
    public int leader_no = leader_no;
    public string? new_name = new_name;
    public string? new_message = new_message;

    public override void Body(Codec c)
    {
        c.I32(ref guild_no);
        c.I32(ref leader_no);
        c.Str8(ref new_name);
        c.Str16(ref new_message);
    }
}

public sealed class GuildInfoSetRespons : ResultResponsePacket;
