/// <summary>A message between client and game server.</summary>
public abstract class Packet
{
    /// <summary>Names the fields in wire order, for reading and for writing. Here stands only what is on the wire.</summary>
    public abstract void Body(Codec c);
}
