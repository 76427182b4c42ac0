/// <summary>Tells the client that a character was hit or healed.</summary>
public sealed class HitSkillResponsePacket : ResponsePacket
{
    public SeatNo inHitSeatNumber;
    public long inHitAreaNo;

    /// <summary>Damage of the hit; negative for healing.</summary>
    public long inDamage;

    /// <summary>Remaining health in percent; 0 means that the character is dead.</summary>
    public byte inHitHpPercent;
    public bool criticaled;
    public bool viewDamage = true;
    public byte atkElementNo, defElementNo;

    /// <summary>Seat number (ID on the map) of the attacker; 0 if there is none.</summary>
    public SeatNo res_owner_seat_no;

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref inHitSeatNumber);
        c.I32(ref inHitAreaNo);
        c.I32(ref inDamage);
        c.U8(ref inHitHpPercent);
        c.Bool(ref criticaled);
        c.Bool(ref viewDamage);
        c.U8(ref atkElementNo);
        c.U8(ref defElementNo);
        c.SeatNoLo(ref res_owner_seat_no);
        c.SeatNoHi(ref inHitSeatNumber);
        c.SeatNoHi(ref res_owner_seat_no);
        if (c.More())
            c.I64(ref inDamage);
        if (c.More())
            c.I64(ref inHitAreaNo);
    }
}
