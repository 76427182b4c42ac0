public sealed class ExtraLoginBonusRequestPacket : EmptyRequestPacket;

/// <summary>Message from the server about an extra gift for logging in.</summary>
public sealed class ExtraLoginBonusResponsePacket : ResponsePacket
{
    public string? message;
    public ServerApiResult result;

    public override void Body(Codec c)
    {
        c.Str8(ref message);
        c.I32(ref result);
    }
}
