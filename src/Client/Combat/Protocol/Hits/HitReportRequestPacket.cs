/// <summary>Base of messages that report a hit to the server.</summary>
public abstract class HitReportRequestPacket : RequestPacket
{
    public long hitAreaNo;

    /// <summary>Distance of the hit from the centre of the hitbox, from 0 (centre) to 1 (edge).</summary>
    public float out_length;
    public int skill_no;
    public Vector3 hit_pos;
    public Vector3 col_angle;

    /// <summary>Whether the full 64-bit ID of the hitbox follows in the message. A game constant sets this for all clients.</summary>
    public bool isLongMode;

    protected HitReportRequestPacket()
    {
    }

    protected HitReportRequestPacket(int skill_no, long hitAreaNo, float length, Vector3 hit_pos, Vector3 col_angle)
    {
        this.skill_no = skill_no;
        this.hitAreaNo = hitAreaNo;
        out_length = length;
        this.hit_pos = hit_pos;
        this.col_angle = col_angle;
        isLongMode = GlobalResources.instance.constData.isCollisionLongId;
    }

    /// <summary>Writes the fields with which most hit reports begin. The seat number is the ID of the other character on the map.</summary>
    protected void Hit(Codec c, ref SeatNo seat)
    {
        c.I32(ref hitAreaNo);
        c.SeatNoLo(ref seat);
        c.F32(ref out_length);
        c.I32(ref skill_no);
        c.Vector3(ref hit_pos);
        c.SeatNoHi(ref seat);
        c.Vector3(ref col_angle);
    }

    protected void LongHitArea(Codec c)
    {
        isLongMode = c.More(isLongMode);
        if (isLongMode)
            c.I64(ref hitAreaNo);
    }
}
