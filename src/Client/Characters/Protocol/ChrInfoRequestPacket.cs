/// <summary>
/// Requests data about the character with this seat number. For a monster the server responds with <see cref="MobInfoResponsePacket"/>.
/// </summary>
public sealed class ChrInfoRequestPacket(SeatNo seatNumber) : RequestPacket
{
    public SeatNo outSeatNumber = seatNumber;

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref outSeatNumber);
        c.SeatNoHi(ref outSeatNumber);
    }
}
