/// <summary>Remaining times of a character's bonuses to drops, experience and stats.</summary>
public sealed class CharSpecialBonusInfoResponsePacket : ResponsePacket
{
    public SeatNo seat_no;
    public CharSpecialBonusInfo info;

    public override void Body(Codec c)
    {
        // The low part of the seat number opens the message and the high part closes it, so
        // seat_no is complete only after the last call.
        c.SeatNoLo(ref seat_no);
        c.F32(ref info.dropup_val);
        c.F32(ref info.dropup_rest_sec);
        c.F32(ref info.expup_val);
        c.F32(ref info.expup_rest_sec);
        c.F32(ref info.statusup_val);
        c.F32(ref info.statusup_rest_sec);
        c.SeatNoHi(ref seat_no);
    }
}

/// <summary>
/// As a record struct it compares by value: two infos are equal when all six numbers are equal.
/// </summary>
public record struct CharSpecialBonusInfo
{
    public float dropup_val;
    public float dropup_rest_sec;
    public float expup_val;
    public float expup_rest_sec;
    public float statusup_val;
    public float statusup_rest_sec;
}
