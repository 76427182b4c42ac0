/// <summary>Learns a guild skill for the player's guild.</summary>
public sealed class LerningGuildSkillRequest(int skill_no) : RequestPacket
{
    public int skill_no = skill_no;

    public override void Body(Codec c)
    {
        c.Skip(4);
        c.I32(ref skill_no);
    }
}

public sealed class LerningGuildSkillRespons : ResultResponsePacket;
