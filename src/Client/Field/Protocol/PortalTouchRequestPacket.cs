/// <summary>Reports that the player's own character has entered a portal.</summary>
public sealed class PortalTouchRequestPacket(Vector3 pos, int field_no = 0, int entrance_no = 0) : RequestPacket
{
    /// <summary>Position of the portal.</summary>
    public Vector3 pos = pos;

    public int m_field_no = field_no;
    public int m_entrance_no = entrance_no;

    public override void Body(Codec c)
    {
        c.Vector3(ref pos);
        c.I32(ref m_field_no);
        c.I32(ref m_entrance_no);
    }
}
