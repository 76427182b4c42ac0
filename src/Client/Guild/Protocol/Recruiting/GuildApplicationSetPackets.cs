/// <summary>Applies to a guild, or withdraws the application.</summary>
/// <param name="charactor_no">ID of the applicant; 0 for the player's own character.</param>
/// <param name="enable">True to apply, false to withdraw.</param>
/// <param name="guild_no">ID of the guild; 0 to withdraw.</param>
/// <param name="last_result">Result of the application, which only developers can set.</param>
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

    /// <summary>Reads or writes the result of an application: accepted, refused or none.</summary>
    public static void Outcome(this Codec c, ref bool? outcome)
    {
        var value = outcome switch { true => 1, false => 0, null => None };
        c.U8(ref value);
        outcome = value >= 128 ? null : value != 0;
    }
}
