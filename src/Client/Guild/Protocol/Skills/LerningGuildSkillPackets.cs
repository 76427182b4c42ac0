/// <summary>Learns a skill for the own guild.</summary>
public sealed class LerningGuildSkillRequest(int skill_no) : RequestPacket
{
    public int skill_no = skill_no;

    public LerningGuildSkillRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_GUILD_LERNING_KBN;

    public override void Body(Codec c)
    {
        c.Skip(4);
        c.I32(ref skill_no);
    }
}

public sealed class LerningGuildSkillRespons : ResultResponsePacket;
