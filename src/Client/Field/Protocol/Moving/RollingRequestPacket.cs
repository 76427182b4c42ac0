/// <summary>Reports that the player's own character dodges with a roll.</summary>
public sealed class RollingRequestPacket(Vector3 rotation, Vector3 pos) : RequestPacket
{
    public Vector3 outRotation = rotation;
    public Vector3 outPosition = pos;

    public override void Body(Codec c)
    {
        c.Vector3(ref outRotation);
        c.Vector3(ref outPosition);
    }
}
