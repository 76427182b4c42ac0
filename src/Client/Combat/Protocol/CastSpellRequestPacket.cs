/// <summary>The own player begins to cast a skill.</summary>
public sealed class CastSpellRequestPacket(int skillNo, Vector3 target, Vector3 pos, bool tgtPosSelected) : RequestPacket
{
    public int outSkillNo = skillNo;
    public Vector3 outTarget = target;
    public Vector3 outPos = pos;
    public bool targetPostSelected = tgtPosSelected;

    /// <summary>
    /// Starts with skill 0, both vectors at zero and targetPostSelected true; Body can then replace
    /// all four values through its ref arguments.
    /// </summary>
    public CastSpellRequestPacket() : this(0, default, default, true)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_CASTSPELL;

    public override void Body(Codec c)
    {
        // The order of these calls is the layout of the message.
        c.I32(ref outSkillNo);
        c.Vector3(ref outTarget);
        c.Vector3(ref outPos);
        c.Bool(ref targetPostSelected);
    }
}
