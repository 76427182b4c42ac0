/// <summary>Requests that a passive skill is switched on or off.</summary>
public sealed class LerningSkillUseRequest(int skillitem_no, bool enable) : RequestPacket
{
    public int skillitem_no = skillitem_no;
    public bool enable = enable;

    public override void Body(Codec c)
    {
        c.I32(ref skillitem_no);
        c.Bool(ref enable);
    }
}

public sealed class LerningSkillUseResponse : ResultResponsePacket;
