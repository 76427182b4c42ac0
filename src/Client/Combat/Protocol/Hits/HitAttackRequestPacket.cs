/// <summary>Reports to the server that the player's own character has hit another character.</summary>
public sealed class HitAttackRequestPacket : HitReportRequestPacket
{
    public SeatNo out_defenderSeatNumber;
    public int partNumber;

    public HitAttackRequestPacket(int skill_no, long hitAreaNo, SeatNo defender, float length, Vector3 hit_pos, Vector3 col_angle, int partNumber)
        : base(skill_no, hitAreaNo, length, hit_pos, col_angle) => (out_defenderSeatNumber, this.partNumber) = (defender, partNumber);

    public override void Body(Codec c)
    {
        Hit(c, ref out_defenderSeatNumber);
        c.I32(ref partNumber);
        LongHitArea(c);
    }
}
