/// <summary>The client's data about a character is out of date and has to be requested again.</summary>
public sealed class ChrInfoReloadNotifyResponsePacket : ResponsePacket
{
    public SeatNo seatId;

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref seatId);
        c.SeatNoHi(ref seatId);
    }
}
