/// <summary>Tells the client that a character on the current map has changed its appearance.</summary>
public sealed class ChrAvatarResponsePacket : ChrAvatarLook
{
    /// <summary>
    /// Arrives in two pieces, the low part before the look and the high part after it.
    /// </summary>
    public SeatNo inSeatNumber;
    public bool isAccessoryE_available, isAccessoryF_available, isAccessoryG_available, isAccessoryH_available;

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref inSeatNumber);
        Look(c);
        // Has to stay between Look and LaterAccessories; otherwise the accessory capacity would be
        // taken from the bytes of the seat number.
        if (c.More())
            c.SeatNoHi(ref inSeatNumber);
        LaterAccessories(c);
        if (c.More())
        {
            // Each flag directly precedes the number of its own slot, so flags and numbers
            // alternate.
            c.Bool(ref isAccessoryE_available);
            c.I32(ref avatarAccessoryE_no);
            c.Bool(ref isAccessoryF_available);
            c.I32(ref avatarAccessoryF_no);
            c.Bool(ref isAccessoryG_available);
            c.I32(ref avatarAccessoryG_no);
            c.Bool(ref isAccessoryH_available);
            c.I32(ref avatarAccessoryH_no);
        }
    }
}
