/// <summary>Reports to the server that another character has hit the player's own character.</summary>
public sealed class HitDefenseRequestPacket : HitReportRequestPacket
{
    /// <summary>Seat number (ID on the map) of the attacker, although the name says "defender".</summary>
    public SeatNo out_defenderSeatNumber;

    public HitDefenseRequestPacket(int skill_no, long hitAreaNo, SeatNo attacker, float length, Vector3 hit_pos, Vector3 col_angle)
        : base(skill_no, hitAreaNo, length, hit_pos, col_angle) => out_defenderSeatNumber = attacker;

    public override void Body(Codec c)
    {
        Hit(c, ref out_defenderSeatNumber);
        LongHitArea(c);
    }
}
