/// <summary>Reports to the server that a monster summoned by the player has hit another character.</summary>
public sealed class SummonAttackRequestPacket : HitReportRequestPacket
{
    /// <summary>
    /// Seat of the summoned monster, not of the player who summoned it.
    /// </summary>
    public SeatNo attackerSeatNumber;
    public SeatNo defenderSeatNumber;
    public int partNumber;

    public SummonAttackRequestPacket(int skill_no, long hitAreaNo, SeatNo attacker, SeatNo defender, float length, Vector3 hit_pos, Vector3 col_angle, int partNumber)
        : base(skill_no, hitAreaNo, length, hit_pos, col_angle)
    {
        attackerSeatNumber = attacker;
        defenderSeatNumber = defender;
        this.partNumber = partNumber;
    }

    public override void Body(Codec c)
    {
        // The shared Hit method handles only one seat number, so the fields are listed here. The
        // low parts of both seats come together, defender first, and the high parts follow in the
        // same order after the hit position.
        c.I32(ref hitAreaNo);
        c.SeatNoLo(ref defenderSeatNumber);
        c.SeatNoLo(ref attackerSeatNumber);
        c.F32(ref out_length);
        c.I32(ref skill_no);
        c.Vector3(ref hit_pos);
        c.SeatNoHi(ref defenderSeatNumber);
        c.SeatNoHi(ref attackerSeatNumber);
        c.Vector3(ref col_angle);
        c.I32(ref partNumber);
        LongHitArea(c);
    }
}
