/// <summary>Reports to the server a hit between two other characters, one of which is a monster that the player has summoned.</summary>
public sealed class ThirdAttackRequestPacket : HitReportRequestPacket
{
    public SeatNo attackerSeatNumber, defenderSeatNumber;

    public ThirdAttackRequestPacket(int skill_no, long hitAreaNo, SeatNo attacker, SeatNo defender, float length, Vector3 hit_pos, Vector3 col_angle)
        : base(skill_no, hitAreaNo, length, hit_pos, col_angle) => (attackerSeatNumber, defenderSeatNumber) = (attacker, defender);

    public override void Body(Codec c)
    {
        c.I32(ref hitAreaNo);
        c.SeatNoLo(ref attackerSeatNumber);
        c.SeatNoLo(ref defenderSeatNumber);
        c.F32(ref out_length);
        c.I32(ref skill_no);
        c.Vector3(ref hit_pos);
        c.SeatNoHi(ref attackerSeatNumber);
        c.SeatNoHi(ref defenderSeatNumber);
        c.Vector3(ref col_angle);
        LongHitArea(c);
    }
}
