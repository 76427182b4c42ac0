public sealed class ComeBackCheckRequestPacket : EmptyRequestPacket;

/// <summary>A welcome gift for a player who was away for a long time. A result other than 16 means that there are no more gifts.</summary>
public sealed class ComeBackCheckResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public string? message;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.Str16(ref message);
    }
}
