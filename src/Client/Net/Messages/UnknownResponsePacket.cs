/// <summary>Stands for every reply whose id has no class. Its body is dropped.</summary>
public sealed class UnknownResponsePacket : ResponsePacket
{
    public int packetType;

    public override void Body(Codec c)
    {
    }
}
