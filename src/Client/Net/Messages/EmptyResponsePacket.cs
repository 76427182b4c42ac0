/// <summary>Base class for responses without any content.</summary>
public abstract class EmptyResponsePacket : ResponsePacket
{
    public override void Body(Codec c)
    {
    }
}
