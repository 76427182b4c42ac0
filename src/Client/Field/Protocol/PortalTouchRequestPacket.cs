/// <summary>The own player walked into a portal.</summary>
public sealed class PortalTouchRequestPacket(Vector3 pos, int field_no = 0, int entrance_no = 0) : RequestPacket
{
    /// <summary>Where the portal stands.</summary>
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
