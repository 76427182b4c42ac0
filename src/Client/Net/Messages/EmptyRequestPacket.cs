/// <summary>Base class for requests that consist only of their message ID.</summary>
public abstract class EmptyRequestPacket : RequestPacket
{
    public sealed override void Body(Codec c)
    {
    }
}
