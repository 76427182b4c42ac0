/// <summary>The own player approaches the target of a skill.</summary>
public sealed class AdjustMoveRequestPacket(int skillNo, Vector3 target, Vector3 pos, bool tgtPosSelected = true) : RequestPacket
{
    public int outSkillNo = skillNo;
    public Vector3 outTarget = target;
    public Vector3 outPos = pos;
    public bool targetPostSelected = tgtPosSelected;

    /// <summary>
    /// Starts with skill number 0 and zero vectors. The omitted last argument keeps its default, so
    /// targetPostSelected is true.
    /// </summary>
    public AdjustMoveRequestPacket() : this(0, default, default)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_ADJUSTMOVE;

    public override void Body(Codec c)
    {
        // These calls fix the order of the fields in the packet's body, so they cannot be
        // reordered freely.
        c.I32(ref outSkillNo);
        c.Vector3(ref outTarget);
        c.Vector3(ref outPos);
        c.Bool(ref targetPostSelected);
    }
}
