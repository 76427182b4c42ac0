/// <summary>A request that says all with its id.</summary>
public abstract class EmptyRequestPacket : RequestPacket
{
    public sealed override void Body(Codec c)
    {
    }
}
