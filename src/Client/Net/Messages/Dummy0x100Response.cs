public sealed class Dummy0x100Response : ResponsePacket
{
    public override void Body(Codec c)
    {
    }
}
