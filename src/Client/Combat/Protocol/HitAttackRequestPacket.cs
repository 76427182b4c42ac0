/// <summary>The own player hit somebody.</summary>
public sealed class HitAttackRequestPacket : HitReportRequestPacket
{
    public SeatNo out_defenderSeatNumber;
    public int partNumber;

    /// <summary>
    /// Leaves isLongMode false, because the base constructor without arguments does not read the
    /// game constant.
    /// </summary>
    public HitAttackRequestPacket()
    {
    }

    public HitAttackRequestPacket(int skill_no, long hitAreaNo, SeatNo defender, float length, Vector3 hit_pos, Vector3 col_angle, int partNumber)
        : base(skill_no, hitAreaNo, length, hit_pos, col_angle) => (out_defenderSeatNumber, this.partNumber) = (defender, partNumber);

    public override int packetId => (int)PacketType.PACKET_TYPE_HITATTACK;

    public override void Body(Codec c)
    {
        // The hitbox ID goes out in 32 bits here; LongHitArea adds the 64-bit form at the end if
        // isLongMode is set. The part number must stay between the common fields and that optional
        // ending.
        c.I32(ref hitAreaNo);
        c.SeatNoLo(ref out_defenderSeatNumber);
        c.F32(ref out_length);
        c.I32(ref skill_no);
        c.Vector3(ref hit_pos);
        c.SeatNoHi(ref out_defenderSeatNumber);
        c.Vector3(ref col_angle);
        c.I32(ref partNumber);
        LongHitArea(c);
    }
}
