/// <summary>Requests the members of a guild or an alliance who achieved its score in a skill battle.</summary>
public abstract class TechnicalBattleMemberListRequest(int tech_id, int no, bool is_last_week) : RequestPacket
{
    public int tech_id = tech_id;
    public bool is_last_week = is_last_week;
    /// <summary>
    /// Number of the guild or the alliance. Each subclass shows it under its own name.
    /// </summary>
    protected int no = no;

    /// <summary>
    /// The order of these calls is the order of the data in the packet. Both subclasses share it,
    /// so only the packet type tells a guild request from an alliance request.
    /// </summary>
    public override void Body(Codec c)
    {
        c.I32(ref tech_id);
        c.I32(ref no);
        c.Bool(ref is_last_week);
    }
}

public sealed class TechnicalBattleGuildMemberListRequest(int tech_id, int guild_no, bool is_last_week)
    : TechnicalBattleMemberListRequest(tech_id, guild_no, is_last_week)
{
    public int guild_no => no;
}

public sealed class TechnicalBattleAllianceMemberListRequest(int tech_id, int alliance_no, bool is_last_week)
    : TechnicalBattleMemberListRequest(tech_id, alliance_no, is_last_week)
{
    public int alliance_no => no;
}

/// <summary>
/// Holds the layout for both replies. The empty subclasses exist so that each request can be
/// registered with a response type of its own.
/// </summary>
public abstract class TechnicalBattleMemberListResponse : ResponsePacket
{
    public MemberInfo[]? infoS = [];

    public struct MemberInfo
    {
        public int character_no, character_level, job_no;
        public string? name;
    }

    /// <summary>
    /// The name comes between level and job in the data, unlike in the struct's declaration.
    /// </summary>
    public override void Body(Codec c) => c.List32(ref infoS, (c, ref member) =>
    {
        c.I32(ref member.character_no);
        c.I32(ref member.character_level);
        c.Str16(ref member.name);
        c.I32(ref member.job_no);
    });
}

public sealed class TechnicalBattleGuildMemberListResponsePacket : TechnicalBattleMemberListResponse;
public sealed class TechnicalBattleAllianceMemberListResponsePacket : TechnicalBattleMemberListResponse;
