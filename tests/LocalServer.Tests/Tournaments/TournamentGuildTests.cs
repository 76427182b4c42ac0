using static ServerApiResult;

namespace LocalServer;

public sealed class TournamentGuildTests : GuildTest
{
    const int BannerCup = 48;

    [Fact]
    public void GuildLeaderRegistersWholeGuildForTournament()
    {
        running.Now = new(2027, 1, 26, 19, 0, 0, TimeSpan.Zero);
        Join("Suli");
        Assert.Equal(GAMEAPIRESULT_FAIL, Enter("Rowan"));
        Looms.Level = 2;
        Assert.Equal([GAMEAPIRESULT_FAIL, GAMEAPIRESULT_OK, GAMEAPIRESULT_OK], new[] { Enter("Suli"), Enter("Rowan"), Enter("Rowan") });
        Assert.Equal(Looms.Id, Of("Suli").Ask<OGvGGetGuildResponse>(new OGvGGetGuildRequest(BannerCup)).info.team_no);
        var table = Of("Suli").Ask<OGvGGetAffTableResponse>(new OGvGGetAffTableRequest(BannerCup)).info;
        Assert.Equal((Looms.Id, 20, 0), (table.guild_no, table.possTimes, table.final_flg));
        Assert.Equal(0, Of("Bram").Ask<OGvGGetGuildResponse>(new OGvGGetGuildRequest(BannerCup)).info.team_no);

        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildMemberRemoveRespons>("Rowan", new GuildMemberRemoveRequest(0, No("Suli"), "")));
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildDeleteRespons>("Rowan", new GuildDeleteRequest(0)));
        Assert.Empty(Server.Get<Tournaments>().TeamsIn(BannerCup));
    }

    [Fact]
    public void GuildDisbandedAfterDrawKeepsItsNameInTournament()
    {
        running.Now = new(2027, 1, 26, 19, 0, 0, TimeSpan.Zero);
        Found("Suli", "Kites");
        Looms.Level = Server.Get<Guilds>().Of(PlayerOf("Suli").Character)!.Level = 2;
        Assert.Equal((GAMEAPIRESULT_OK, GAMEAPIRESULT_OK), (Enter("Rowan"), Enter("Suli")));
        running.Now = new(2027, 1, 29, 12, 0, 0, TimeSpan.Zero);
        running.Run();
        Assert.Equal(GAMEAPIRESULT_OK, Ask<GuildDeleteRespons>("Rowan", new GuildDeleteRequest(0)));
        Assert.Equal(["Kites", "Looms"], Of("Suli").Ask<TournamentFullListResponse>(new TournamentFullListRequest(BannerCup)).teamInfoS!.Select(team => team.team_name).Order());
        running.Now = new(2027, 1, 31, 23, 0, 0, TimeSpan.Zero);
        running.Run();
        Assert.Equal(["Kites", "Looms"], Server.Get<TournamentStages>().Ranking(BannerCup, isFinal: true).infoS!.Select(team => team.name));
    }

    ServerApiResult Enter(string name) => Ask<OffisialPvPMakeTeamResponse>(name, new OGvGMakeRequest(BannerCup));
}
