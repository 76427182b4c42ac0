/// <summary>Activates a guild skill of the player's guild.</summary>
/// <param name="skill_no">ID of the skill.</param>
/// <param name="enable_time">Duration in seconds; 0 for the default duration.</param>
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
