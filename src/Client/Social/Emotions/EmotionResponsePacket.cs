/// <summary>Tells the client that another character makes a gesture.</summary>
public sealed class EmotionResponsePacket : ResponsePacket
{
    public SeatNo seatNo;
    public int emotion_no;
    public bool is_loop;
    public int random_value;

    /// <summary>
    /// Fields after is_loop are optional; without them, random_value stays 0.
    /// </summary>
    public override void Body(Codec c)
    {
        c.SeatNoLo(ref seatNo);
        c.U8(ref emotion_no);
        c.Bool(ref is_loop);
        if (c.More())
            c.SeatNoHi(ref seatNo);
        if (c.More())
            c.I32(ref random_value);
        // Replaces the ID read as one byte above, which cannot hold more than 255, so gesture 300
        // needs this field.
        if (c.More())
            c.I32(ref emotion_no);
    }
}
