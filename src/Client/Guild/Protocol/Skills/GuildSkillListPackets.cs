/// <summary>Requests the guild skills that the player's guild has learned.</summary>
public sealed class GuildSkillListRequest : EmptyRequestPacket;

public sealed class GuildSkillListResponse : ResponsePacket
{
    public GuildSkillInfo[]? infoS = [];

    public override void Body(Codec c)
    {
        c.List16(ref infoS, (c, ref skill) => c.I32(ref skill.skill_no));
        c.Sparse16(infoS, skill => skill.rest_ms > 0, (c, ref skill) => c.I32(ref skill.rest_ms));
        if (!c.More())
            return;
        var counted = c.Count16(infoS.Length);
        if (counted > infoS.Length)
            throw Codec.Damaged($"it counts members for {counted} of {infoS.Length} skills");
        c.Each(infoS.AsSpan(0, counted), (c, ref skill) => c.I32(ref skill.member_cnt));
    }

    public override void Received()
    {
        foreach (ref var skill in infoS.AsSpan())
        {
            if (skill.rest_ms > 0)
                skill.enable_time = Clock.LocalTime.UtcDateTime.AddMilliseconds(skill.rest_ms);
        }
    }
}

/// <summary>A guild skill that the guild has learned.</summary>
public struct GuildSkillInfo
{
    public int skill_no;

    /// <summary>End of the skill's effect; the default value if the skill is not active.</summary>
    public DateTime enable_time;

    /// <summary>Number of members on which the strength of the skill's effect is based.</summary>
    public int member_cnt;

    /// <summary>Remaining time of the skill's effect in milliseconds, as sent by the server.</summary>
    public int rest_ms;
}
