/// <summary>A message between client and game server.</summary>
public abstract class Packet
{
    /// <summary>Lists the fields of the message in order, for both reading and writing.</summary>
    public abstract void Body(Codec c);
}
