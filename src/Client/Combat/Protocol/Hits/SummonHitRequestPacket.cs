/// <summary>Reports to the server that another character has hit a monster summoned by the player.</summary>
public sealed class SummonHitRequestPacket : HitReportRequestPacket
{
    public SeatNo attackerSeatNumber;
    public SeatNo defenderSeatNumber;

    public SummonHitRequestPacket(int skill_no, long hitAreaNo, SeatNo attacker, SeatNo defender, float length, Vector3 hit_pos, Vector3 col_angle)
        : base(skill_no, hitAreaNo, length, hit_pos, col_angle) => (attackerSeatNumber, defenderSeatNumber) = (attacker, defender);

    public override void Body(Codec c)
    {
        Hit(c, ref attackerSeatNumber);
        c.SeatNoWord(ref defenderSeatNumber);
        LongHitArea(c);
    }
}
