/// <summary>Somebody hit a summon of the own player.</summary>
public sealed class SummonHitRequestPacket : HitReportRequestPacket
{
    public SeatNo attackerSeatNumber;
    public SeatNo defenderSeatNumber;

    /// <summary>
    /// Needed by the factory in SkillRequests, which creates the packet without arguments.
    /// </summary>
    public SummonHitRequestPacket()
    {
    }

    /// <summary>
    /// The base constructor stores the hit data; only the two seats are set here.
    /// </summary>
    public SummonHitRequestPacket(int skill_no, long hitAreaNo, SeatNo attacker, SeatNo defender, float length, Vector3 hit_pos, Vector3 col_angle)
        : base(skill_no, hitAreaNo, length, hit_pos, col_angle) => (attackerSeatNumber, defenderSeatNumber) = (attacker, defender);

    public override int packetId => (int)PacketType.PACKET_TYPE_HIT_SUMMON;

    public override void Body(Codec c)
    {
        // The message order differs from the constructor's: the attacker's seat is split around
        // length, skill and hit position, while the defender's seat is handled by a single call.
        c.I32(ref hitAreaNo);
        c.SeatNoLo(ref attackerSeatNumber);
        c.F32(ref out_length);
        c.I32(ref skill_no);
        c.Vector3(ref hit_pos);
        c.SeatNoHi(ref attackerSeatNumber);
        c.Vector3(ref col_angle);
        c.SeatNoWord(ref defenderSeatNumber);
        // Inherited from the base class and called last, so it comes after all other fields in the
        // message.
        LongHitArea(c);
    }
}
