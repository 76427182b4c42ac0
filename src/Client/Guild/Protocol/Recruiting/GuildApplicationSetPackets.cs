/// <summary>Applies to a guild, or takes that back.</summary>
/// <param name="charactor_no">0 for the own character.</param>
/// <param name="enable">False to take it back.</param>
/// <param name="guild_no">The guild; 0 to take it back.</param>
/// <param name="last_result">Only developers set it.</param>
public sealed class GuildApplicationSetRequest(int charactor_no, bool enable, int guild_no, bool? last_result) : RequestPacket
{
    public int charactor_no = charactor_no;
    public bool enable = enable;
    public int guild_no = guild_no;
    public bool? last_result = last_result;

    public override void Body(Codec c)
    {
        c.I32(ref charactor_no);
        c.Bool(ref enable);
        c.I32(ref guild_no);
        c.Outcome(ref last_result);
    }
}

public sealed class GuildApplicationSetRespons : ResultResponsePacket;

static class ApplicationCodec
{
    const byte None = 255;

    /// <summary>Taken in, refused, or nothing to tell.</summary>
    public static void Outcome(this Codec c, ref bool? outcome)
    {
        var value = outcome switch { true => 1, false => 0, null => None };
        c.U8(ref value);
        outcome = value >= 128 ? null : value != 0;
    }
}
