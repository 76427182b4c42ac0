/// <summary>Requests the conditions of the guild's next level.</summary>
public sealed class GuildLevelUpCheckRequest : RequestPacket
{
    byte kind = 2;

    public override void Body(Codec c) => c.U8(ref kind);
}

public sealed class GuildLevelUpCheckResponse : ResponsePacket
{
    public ServerApiResult result;
    public GuildLevelUpCheckInfo[]? infoS = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List8(ref infoS, (c, ref condition) =>
        {
            c.U8(ref condition.condType);
            if (condition.condType == GuildLevelUpCondType.GUILD_POINT)
                c.I64(ref condition.guild_point);
            else if (condition.condType == GuildLevelUpCondType.SKILL_LEARN)
            {
                c.List32(ref condition.skillarray, (c, ref skill) => c.I32(ref skill));
                c.U8(ref condition.skill_learn_cnt);
            }
            else if (condition.condType == GuildLevelUpCondType.MEMBER)
                c.U16(ref condition.member_cnt);
            c.Str8(ref condition.wordingTitle);
        });
    }
}

public enum GuildLevelUpCondType { MEMBER = 1, SKILL_LEARN = 2, GUILD_POINT = 3 }

/// <summary>A condition for the guild's next level: a number of members, learned guild skills, or guild points.</summary>
public struct GuildLevelUpCheckInfo
{
    public GuildLevelUpCondType condType;
    public int member_cnt;
    public List<int>? skillarray;

    /// <summary>Number of skills from the condition's list that the guild has to learn.</summary>
    public int skill_learn_cnt;
    public string? wordingTitle;
    public long guild_point;
}
