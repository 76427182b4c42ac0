/// <summary>What is known of somebody is out of date.</summary>
public sealed class ChrInfoReloadNotifyResponsePacket : ResponsePacket
{
    public SeatNo seatId;

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref seatId);
        c.SeatNoHi(ref seatId);
    }
}
