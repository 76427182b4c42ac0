/// <summary>Reports a character's new position and its rotation about all axes.</summary>
public sealed class MoveDetailResponsePacket : ResponsePacket
{
    public SeatNo inSeatNumber;
    public Vector3 inPos;
    public Vector3 inRot;

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref inSeatNumber);
        c.Vector3(ref inPos);
        c.Vector3(ref inRot);
        c.SeatNoHi(ref inSeatNumber);
    }
}
