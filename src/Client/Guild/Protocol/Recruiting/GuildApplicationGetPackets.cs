/// <summary>Requests a character's application to a guild and its result; ID 0 is the player's own character.</summary>
public sealed class GuildApplicationGetRequest(int charactor_no) : RequestPacket
{
    public int charactor_no = charactor_no;

    public override void Body(Codec c) => c.I32(ref charactor_no);
}

public sealed class GuildApplicationGetRespons : ResponsePacket
{
    /// <summary>Whether the application is still waiting for an answer.</summary>
    public bool enable;
    public int guild_no;

    /// <summary>Whether the last application was accepted; null if there is no result to show.</summary>
    public bool? last_result;

    public override void Body(Codec c)
    {
        c.Bool(ref enable);
        c.I32(ref guild_no);
        c.Outcome(ref last_result);
    }
}
