/// <summary>A reply that only says how it went.</summary>
public abstract class ResultResponsePacket : ResponsePacket
{
    public ServerApiResult result;

    public sealed override void Body(Codec c) => c.I32(ref result);
}
