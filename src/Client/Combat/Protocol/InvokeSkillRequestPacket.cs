/// <summary>A skill of the own player takes effect.</summary>
public sealed class InvokeSkillRequestPacket(int skillNo, Vector3 target, Vector3 pos, bool tgtPosSelected) : RequestPacket
{
    public int outSkillNo = skillNo;
    public Vector3 outTarget = target;
    public Vector3 outPos = pos;
    public bool targetPostSelected = tgtPosSelected;

    /// <summary>Milliseconds since 1970, in universal time.</summary>
    public long invokeTime = Clock.LocalTime.ToUnixTimeMilliseconds();

    /// <summary>
    /// SkillRequests uses this constructor as its factory. The zero and default values are
    /// placeholders until the fields are set.
    /// </summary>
    public InvokeSkillRequestPacket() : this(0, default, default, false)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_INVOKESKILL;

    public override void Body(Codec c)
    {
        // The order of these calls is the message layout, so a new field must not be inserted
        // between them.
        c.I32(ref outSkillNo);
        c.Vector3(ref outTarget);
        c.Vector3(ref outPos);
        c.Bool(ref targetPostSelected);
        // The time was taken when the object was constructed, so waiting before the packet is
        // written does not change it.
        c.I64(ref invokeTime);
    }
}
