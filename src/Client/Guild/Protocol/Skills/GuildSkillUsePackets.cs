/// <summary>Switches a skill of the own guild on.</summary>
/// <param name="skill_no">The skill.</param>
/// <param name="enable_time">For how many seconds; 0 for as long as it usually lasts.</param>
public sealed class GuildSkillUseRequest(int skill_no, int enable_time) : RequestPacket
{
    public int skill_no = skill_no;
    public int enable_time = enable_time;

    public override void Body(Codec c)
    {
        c.I32(ref skill_no);
        c.I32(ref enable_time);
    }
}

public sealed class GuildSkillUseResponse : ResultResponsePacket;
