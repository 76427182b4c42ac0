/// <summary>Requests the alliances that accept applications from guilds.</summary>
public sealed class SiegeGetCallForJobListRequest : EmptyRequestPacket;

/// <summary>Requests the alliances that accept applications and include a guild with the given name.</summary>
public sealed class SiegeGetCallForJobListFromNameRequest(string? guildName) : RequestPacket
{
    public string? guildName = guildName;

    public override void Body(Codec c) => c.Str8(ref guildName);
}

public abstract class RecruitingAlliancesPacket : ResponsePacket
{
    public AllianceData[]? infoS = [];

    public sealed override void Body(Codec c)
    {
        c.List8(ref infoS, (c, ref alliance) =>
        {
            c.I32(ref alliance.alli_no);
            c.I32(ref alliance.guild_no);
            c.Str8(ref alliance.guild_name);
            c.I32(ref alliance.recruting_flg);
            c.I32(ref alliance.alliance_cnt);
            c.I32(ref alliance.delete_flg);
        });
        if (c.More())
            c.Each(infoS, (c, ref alliance) => c.I32(ref alliance.forts_type));
    }
}

public sealed class SiegeGetCallForJobListResponse : RecruitingAlliancesPacket;

public sealed class SiegeGetCallForJobListFromNameResponse : RecruitingAlliancesPacket;
