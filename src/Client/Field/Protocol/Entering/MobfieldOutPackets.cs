/// <summary>Requests to leave the map.</summary>
public sealed class MobfieldOutRequest : EmptyRequestPacket;

/// <summary>Reports that a character has left the map.</summary>
public sealed class MobfieldOutResponse : ResponsePacket
{
    public SeatNo seatId;

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref seatId);
        if (c.More())
            c.SeatNoHi(ref seatId);
    }
}
