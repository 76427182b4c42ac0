public sealed class TosAgreeResponsePacket : ResponsePacket
{
    public ServerApiResult result;

    public override void Body(Codec c) => c.I32(ref result);
}
