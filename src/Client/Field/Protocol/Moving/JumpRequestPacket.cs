/// <summary>Reports that the player's own character jumps, and its horizontal speed.</summary>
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
