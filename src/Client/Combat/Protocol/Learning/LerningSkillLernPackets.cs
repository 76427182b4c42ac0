/// <summary>
/// Sends one skill item number; the response adds no fields to ResultResponsePacket.
/// </summary>
public sealed class LerningSkillLernRequest(int skillitem_no) : RequestPacket
{
    public int skillitem_no = skillitem_no;

    public override void Body(Codec c) => c.I32(ref skillitem_no);
}

public sealed class LerningSkillLernResponsePacket : ResultResponsePacket;
