/// <summary>
/// Requests data about a character by its seat number (its ID on the map). The server responds with <see cref="MobInfoResponsePacket"/> for
/// monsters.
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
