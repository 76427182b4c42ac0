/// <summary>Activates a guild style (a bonus for some days) for the player's guild.</summary>
public sealed class GuildStyleUseRequest(int style_no, int day) : RequestPacket
{
    public int style_no = style_no;
    public int day = day;

    public override void Body(Codec c)
    {
        c.I32(ref style_no);
        c.I32(ref day);
    }
}

public sealed class GuildStyleUseResponse : ResultResponsePacket;
