/// <summary>A skill of the own player takes effect in a direction of his choice.</summary>
public sealed class InvokeSkillWithDirectionRequestPacket(int skillNo, Vector3 target, Vector3 pos, bool tgtPosSelected, Vector3 direction)
    : SkillUseRequestPacket(skillNo, target, pos, tgtPosSelected)
{
    public Vector3 direction = direction;

    public InvokeSkillWithDirectionRequestPacket() : this(0, default, default, false, default)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_INVOKESKILL_WITH_DIRECTION;

    public override void Body(Codec c)
    {
        base.Body(c);
        c.Vector3(ref direction);
    }
}
