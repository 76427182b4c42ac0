/// <summary>Asks who sits on a seat. A monster's seat is answered by <see cref="MobInfoResponsePacket"/>.</summary>
public sealed class ChrInfoRequestPacket(SeatNo seatNumber) : RequestPacket
{
    public SeatNo outSeatNumber = seatNumber;

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref outSeatNumber);
        c.SeatNoHi(ref outSeatNumber);
    }
}
