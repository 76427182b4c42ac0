public sealed class SysMsgResponsePacket : ResponsePacket
{
    public sbyte inMessageType;
    public string inMessage = "";

    public override void Body(Codec c)
    {
        c.I8(ref inMessageType);
        c.Str16(ref inMessage);
    }
}
