/// <summary>Somebody hit the own player.</summary>
public sealed class HitDefenseRequestPacket : HitReportRequestPacket
{
    /// <summary>The attacker, in spite of its name.</summary>
    public SeatNo out_defenderSeatNumber;

    public HitDefenseRequestPacket(int skill_no, long hitAreaNo, SeatNo attacker, float length, Vector3 hit_pos, Vector3 col_angle)
        : base(skill_no, hitAreaNo, length, hit_pos, col_angle) => out_defenderSeatNumber = attacker;

    public override void Body(Codec c)
    {
        Hit(c, ref out_defenderSeatNumber);
        LongHitArea(c);
    }
}
