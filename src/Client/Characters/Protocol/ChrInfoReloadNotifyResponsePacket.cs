/// <summary>Tells the client that its data about a character is outdated and must be requested again.</summary>
public sealed class ChrInfoReloadNotifyResponsePacket : ResponsePacket
{
    public SeatNo seatId;

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref seatId);
        c.SeatNoHi(ref seatId);
    }
}
