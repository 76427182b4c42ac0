/// <summary>Stands for a reply that could not be read, so that nobody goes on waiting for it.</summary>
public sealed class DamagedResponsePacket(Type reply) : ResponsePacket
{
    public Type reply { get; } = reply;

    public override void Body(Codec c)
    {
    }
}
