/// <summary>Reports a new portal without a fixed destination.</summary>
public sealed class PortalSpawnResponsePacket : ResponsePacket
{
    public Vector3 pos;

    public override void Body(Codec c) => c.Vector3(ref pos);
}
