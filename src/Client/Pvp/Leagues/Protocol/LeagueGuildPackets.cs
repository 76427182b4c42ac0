/// <summary>
/// Carries the league battles of guilds: preparing the data, declaring and withdrawing readiness,
/// asking who is ready, and reading the guild's points. Declaring readiness and asking about it
/// return the same layout through a shared base class, so a caller can treat both responses alike.
/// </summary>
public sealed class LeagueGvDataInitRequest : EmptyRequestPacket;

public sealed class LeagueGvDataInitResponse : ResultResponsePacket;

public sealed class LeagueGvEntryReadyRequest : EmptyRequestPacket;

public sealed class LeagueGvEntryReadyCancelRequest : EmptyRequestPacket;

public sealed class LeagueGvEntryReadyCancelResponse : ResultResponsePacket;

public sealed class LeagueGvEntryReadyInfoRequest : EmptyRequestPacket;

/// <summary>Guild members who are ready for a league battle.</summary>
public abstract class LeagueGvReadyResponse : ResponsePacket
{
    const int UsualLeast = 3;

    public ServerApiResult result;
    public bool hasData;
    public LeagueUtil.LeagueRank rank;
    public int waitNum, waitMax;
    public LeagueGvEntryReadyChrInfo[]? infoS = [];

    /// <summary>Number of ready members that the guild needs to start a battle.</summary>
    public int entryStartMinNum;

    public sealed override void Body(Codec c)
    {
        c.I32(ref result);
        c.Bool(ref hasData);
        // Without data the message ends here and the remaining fields keep their values. In a new
        // response infoS is then empty and entryStartMinNum is 0, not 3, so check hasData before
        // using them.
        if (!hasData)
            return;
        c.I32(ref rank);
        c.I32(ref waitNum);
        c.I32(ref waitMax);
        c.List16(ref infoS, (c, ref member) =>
        {
            c.I32(ref member.character_no);
            c.Str8(ref member.name);
            c.I32(ref member.level);
            c.I32(ref member.job_no);
        });
        // The minimum is an optional last part. If the message ends after the members, 3 applies
        // instead.
        if (c.More())
            c.I32(ref entryStartMinNum);
        else
            entryStartMinNum = UsualLeast;
    }
}

public sealed class LeagueGvEntryReadyResponse : LeagueGvReadyResponse;

public sealed class LeagueGvEntryReadyInfoResponse : LeagueGvReadyResponse;

public struct LeagueGvEntryReadyChrInfo
{
    public int character_no, level, job_no;
    public string? name;
}

/// <summary>
/// The guild number travels in the character_no field of the base class, so the body is one number,
/// just as for a character.
/// </summary>
public sealed class LeagueGvStatusGetRequest(int guild_no) : LeagueCharacterRequest(guild_no);

public sealed class LeagueGvStatusGetResponse : ResponsePacket
{
    public int month_point, week_point;
    public int[]? point_reward_receive = [];

    public override void Body(Codec c)
    {
        c.I32(ref month_point);
        c.I32(ref week_point);
        c.List16(ref point_reward_receive, (c, ref point) => c.I32(ref point));
    }
}
