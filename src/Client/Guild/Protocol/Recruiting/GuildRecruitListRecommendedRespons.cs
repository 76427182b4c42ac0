using static GuildRecruitListRespons;

/// <summary>Requests guilds that are recommended to the player.</summary>
public sealed class GuildRecruitListRecommended : EmptyRequestPacket;

public sealed class GuildRecruitListRecommendedRespons : ResponsePacket
{
    public GuildRecruitInfo[]? infoS = [];

    public override void Body(Codec c)
    {
        c.List8(ref infoS, (c, ref guild) =>
        {
            GuildRecruitInfo.Body(c, ref guild);
            GuildRecruitInfo.Master(c, ref guild);
        });
        c.Each(infoS, GuildRecruitInfo.Power);
    }
}
