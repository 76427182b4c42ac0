/// <summary>Reports position and rotation of the player's own character.</summary>
public sealed class MoveDetailRequestPacket(Vector3 pos, Vector3 rot) : RequestPacket
{
    public Vector3 pos = pos;
    public Vector3 rot = rot;

    public override void Body(Codec c)
    {
        c.Vector3(ref pos);
        c.Vector3(ref rot);
    }
}
