using System.Globalization;
using GELM.OfficialTournament;
using static GELM.OfficialTournament.TournamentState;
using Cup = GELM.OfficialTournament.TournamentData;

/// <summary>
/// The client knows the phase of a tournament at any time. In these tests, teams register from Monday on, play the first round until
/// Thursday, and the finals on Saturday and Sunday.
/// </summary>
public sealed class TournamentDataTests : FieldTest
{
    readonly OfficialPvElement _cup = new()
    {
        tournament_no = 1, tournament_type = OfficialPvElement.TournamentType.TPvP, qualifying_rule_no = 1, finalselection_rule_no = 2,
        tournament_start_date = new(2027, 3, 1), qualifying_start_date = new(2027, 3, 2), qualifying_end_date = new(2027, 3, 4),
        finalselection_start_date = new(2027, 3, 6), finalselection_end_date = new(2027, 3, 7), tournament_end_date = new(2027, 3, 9),
    };

    readonly Cup _data;

    public TournamentDataTests()
    {
        GlobalResources.instance.officialPvRuleData.Fill(
            new OfficialPvRulesElement { rule_no = 1, team_max_num = 2, game_start_time = "18:00", game_end_time = "23:00" },
            new OfficialPvRulesElement { rule_no = 2, team_max_num = 3, game_start_time = "18:00", game_end_time = "23:00" });
        _data = Cup.Create(null, _cup, new SceneObject("cup"))!;
    }

    // Each phase includes its last day. Registration ends together with the last battle of its last day.
    [Theory]
    [InlineData("2027/02/28 23:59", BeforeHolding, false, false, 2)]
    [InlineData("2027/03/01 00:00", BegoreQualify, true, false, 2)]
    [InlineData("2027/03/02 18:00", InQualify, true, true, 2)]
    [InlineData("2027/03/04 22:59", InQualify, true, true, 2)]
    [InlineData("2027/03/04 23:00", InQualify, false, false, 2)]
    [InlineData("2027/03/05 00:00", BeforeFinal, false, false, 3)]
    [InlineData("2027/03/06 00:00", InFinal, false, false, 3)]
    [InlineData("2027/03/07 23:59", InFinal, false, false, 3)]
    [InlineData("2027/03/08 00:00", AfterHolding, false, false, 3)]
    [InlineData("2028/01/01 00:00", AfterHolding, false, false, 3)]
    public void TournamentPhasesFollowTheirDates(string time, TournamentState state, bool canEnter, bool isHourOfBattles, int membersOfATeam)
    {
        server.AnswerCommand("GetSrvTime", new DateTimeOffset(DateTime.Parse(time, CultureInfo.InvariantCulture), CommonUtilBase.eventTimeOffset).ToUnixTimeSeconds());
        SceneManager.serverTimeManager.UpdateSeverTimeChace();
        Step();
        Step();
        Assert.Equal((state, canEnter, isHourOfBattles, membersOfATeam), (_data.tournamentState, _data.isInEntry, _data.inQualifyBattle, _data.currentPvRulesElement!.team_max_num));
    }

    [Fact]
    public void TournamentWinnersAreFoundFromNextRound()
    {
        var root = Cup.RootOf(new()
        {
            battleInfoS = [new() { combination_no = 2, team1 = 11, team2 = 12 }, new() { combination_no = 3, team1 = 13, team2 = 14 }, new() { combination_no = 1, team1 = 12, finish_date = 0 }],
            teamInfoS = [.. Enumerable.Range(11, 4).Select(no => new TournamentFullListResponse.TeamInfo { team_no = no, team_name = $"Team {no}" })],
            champion_team_no = 0,
        })!;
        Assert.Equal((12, 0, 0), (root.child1!.winTeamNo, root.child2!.winTeamNo, root.winTeamNo));
        Assert.Equal(("Team 12", null, "Team 14"), (root.teamInfo1!.entryName, root.teamInfo2, root.child2.teamInfo2!.entryName));
        Assert.Null(Cup.RootOf(new()));
    }

    // The server's answers about team members do not name the team, so the client has to match each answer with its request.
    [Fact]
    public void TournamentTeamMembersAreMatchedToTheirTeam()
    {
        server.Answer<OPvPTeamMemberRequest>(request => new OPvPTeamMemberInfoResponse { infoS = [new() { char_no = request.teamNo * 10 }] });
        var found = new Dictionary<int, int>();
        foreach (var team in (int[])[7, 8, 7])
            _data.TeamMemberInfo(reply => found[team] = reply!.infoS![0].char_no, team);
        for (var frame = 0; frame < 10; frame++)
            Step();
        Assert.Equal((70, 80), (found[7], found[8]));
    }
}
