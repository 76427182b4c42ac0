/// <summary>Tells the client that a character on the map has started or stopped auto-play.</summary>
public sealed class AutoHuntStatusNotice : ResponsePacket
{
    public int target_seat_no;
    public byte autohunt_status;

    public override void Body(Codec c)
    {
        c.I32(ref target_seat_no);
        c.U8(ref autohunt_status);
    }
}
