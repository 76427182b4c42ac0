/// <summary>Requests the translation of a chat line.</summary>
public sealed class TranslateRequestPacket(string toLangString, string srcText) : RequestPacket
{
    public string? toLangString = toLangString, srcText = srcText;

    public override void Body(Codec c)
    {
        c.Str8(ref toLangString);
        c.Str16(ref srcText);
    }
}

public sealed class TranslateUpResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public string? transText;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.Str16(ref transText);
    }
}
