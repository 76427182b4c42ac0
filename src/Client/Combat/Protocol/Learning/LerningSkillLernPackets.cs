public sealed class LerningSkillLernRequest(int skillitem_no) : RequestPacket
{
    public int skillitem_no = skillitem_no;

    public LerningSkillLernRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_LERNING_SKILL_LERN_KBN;

    public override void Body(Codec c) => c.I32(ref skillitem_no);
}

public sealed class LerningSkillLernResponsePacket : ResultResponsePacket;
