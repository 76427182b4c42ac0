/// <summary>Makes a character visible immediately.</summary>
public sealed class ForceShowSessionResponse : ResponsePacket
{
    public SeatNo seatNo;
    public Vector3 pos;
    public bool ignore_range;
    public bool force_prefer;

    public override void Body(Codec c)
    {
        // Reads the seat number in one piece, so no upper part follows later.
        c.SeatNoWord(ref seatNo);
        c.Vector3(ref pos);
        // Both flags may be missing at the end, and then stay false.
        if (c.More())
            c.Bool(ref ignore_range);
        if (c.More())
            c.Bool(ref force_prefer);
    }
}
