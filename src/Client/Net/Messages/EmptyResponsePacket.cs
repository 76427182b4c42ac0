/// <summary>A reply that says no more than that it came.</summary>
public abstract class EmptyResponsePacket : ResponsePacket
{
    public override void Body(Codec c)
    {
    }
}
