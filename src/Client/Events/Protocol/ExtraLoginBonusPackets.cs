public sealed class ExtraLoginBonusRequestPacket : EmptyRequestPacket;

/// <summary>What an extra bonus says to the player.</summary>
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
