/// <summary>Base class for responses that contain only the result of the operation.</summary>
public abstract class ResultResponsePacket : ResponsePacket
{
    public ServerApiResult result;

    public sealed override void Body(Codec c) => c.I32(ref result);
}
