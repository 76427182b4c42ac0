/// <summary>The player's own character jumps, with this speed over the ground.</summary>
public sealed class JumpRequestPacket(float inputH, float inputV, Vector3 pos) : RequestPacket
{
    public float outInputH = inputH;
    public float outInputV = inputV;
    public Vector3 outPos = pos;

    public override void Body(Codec c)
    {
        c.F32(ref outInputH);
        c.F32(ref outInputV);
        c.Vector3(ref outPos);
    }
}
