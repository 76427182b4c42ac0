/// <summary>Takes the place of a response that could not be read, so that its request stops waiting.</summary>
public sealed class DamagedResponsePacket(Type reply) : ResponsePacket
{
    public Type reply { get; } = reply;

    public override void Body(Codec c)
    {
    }
}
