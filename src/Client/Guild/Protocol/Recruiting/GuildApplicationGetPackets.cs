/// <summary>Asks to which guild somebody has applied, and what came of it; 0 is the own character.</summary>
public sealed class GuildApplicationGetRequest(int charactor_no) : RequestPacket
{
    public int charactor_no = charactor_no;

    public override void Body(Codec c) => c.I32(ref charactor_no);
}

public sealed class GuildApplicationGetRespons : ResponsePacket
{
    /// <summary>Whether it is still open.</summary>
    public bool enable;
    public int guild_no;

    /// <summary>Whether the last one was taken in; none without an outcome to tell.</summary>
    public bool? last_result;

    public override void Body(Codec c)
    {
        c.Bool(ref enable);
        c.I32(ref guild_no);
        c.Outcome(ref last_result);
    }
}
