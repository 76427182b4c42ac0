/// <summary>Leaves the field.</summary>
public sealed class MobfieldOutRequest : EmptyRequestPacket;

/// <summary>A character left the field.</summary>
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
