/// <summary>Response to a request that the server could not carry out.</summary>
public sealed class ErrorResponsePacket : ResponsePacket
{
    public PacketType requestPacketType;
    public int errorCode;
    public int uid;
    public string serverSourceFile = "";
    public int serverSourceFileLine;

    public override void Body(Codec c)
    {
        c.U8(ref requestPacketType);
        c.I32(ref errorCode);
        c.I32(ref uid);
        c.Str16(ref serverSourceFile);
        c.I32(ref serverSourceFileLine);
        if (c.More())
            c.U16(ref requestPacketType);
    }
}
