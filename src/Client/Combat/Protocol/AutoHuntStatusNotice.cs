public sealed class AutoHuntChageStatusResponse : ResultResponsePacket;

/// <summary>Somebody's character plays by itself now, or no longer.</summary>
public sealed class AutoHuntStatusNotice : ResponsePacket
{
    public SeatNo target_seat_no;
    public byte autohunt_status;

    public override void Body(Codec c)
    {
        c.I32(ref target_seat_no.seatNo);
        c.U8(ref autohunt_status);
    }
}
