/*
 * Checks battle rules as plain calculations, without running a battle. Room builds a room from
 * pairs of kills and deaths, and the tests pass it to PvController for ranking and for removing
 * empty teams. The other tests cover which teams the count panel shows and what a rule record
 * permits.
 */
using static GameConstants;

public sealed class BattleRulesTests : GameTest
{
    /// <summary>
    /// The score is the negative of the kills, so ranking by score gives a different order than
    /// ranking by kills. Team types count from 1, while the winner is an index from 0.
    /// </summary>
    static PvpRoomDetailInfo Room(PvpRoomMode mode, FieldVsRule rule, int winner, params (int kills, int deaths)[] teams) => new()
    {
        roomMode = mode, rule = rule, winTeamIndex = winner,
        teamInfoS = [.. teams.Select((team, i) => new PvpRoomTeamInfo
        {
            team_type = (TeamType)(i + 1), all_kill_count = team.kills, all_dead_count = team.deaths, score = -team.kills, subScore = team.kills,
        })],
    };

    /// <summary>
    /// With equal kills, fewer deaths rank higher. A finished league battle goes by the winner
    /// alone: index 2 puts the third team first and the others share place 2, while -1 gives all of
    /// them place 1.
    /// </summary>
    [Theory]
    [InlineData(PvpRoomMode.Pvp, FieldVsRule.Deathmatch, -1, false, "1 2 3")]
    [InlineData(PvpRoomMode.Pvp, FieldVsRule.FFA, -1, false, "2 3 1")]
    [InlineData(PvpRoomMode.League, FieldVsRule.Deathmatch, 2, false, "1 2 3")]
    [InlineData(PvpRoomMode.League, FieldVsRule.Deathmatch, 2, true, "2 2 1")]
    [InlineData(PvpRoomMode.League, FieldVsRule.Deathmatch, -1, true, "1 1 1")]
    [InlineData(PvpRoomMode.Pvp, FieldVsRule.Deathmatch, 1, true, "2 2 3")]
    [InlineData(PvpRoomMode.Officialpvp, FieldVsRule.OfficialPvP, 0, true, "2 2 1")]
    public void BattleRankingFollowsItsRule(PvpRoomMode mode, FieldVsRule rule, int winner, bool isResult, string places)
    {
        var ranks = PvController.Rank(Room(mode, rule, winner, (5, 2), (5, 4), (3, 1)), isResult);
        // Sorting by team type makes the places appear in the order in which the teams were passed
        // to Room.
        Assert.Equal(places, string.Join(' ', ranks.OrderBy(rank => rank.teamInfo.team_type).Select(rank => rank.rank)));
    }

    [Fact]
    public void EmptyTeamsAreRemovedWithoutChangingWinner()
    {
        var room = Room(PvpRoomMode.Pvp, FieldVsRule.Deathmatch, winner: 2, (1, 0), (2, 0), (3, 0));
        room.teamInfoS![0].team_type = TeamType.Empty;
        var cleaned = PvController.WithoutEmptyTeams(room);
        // Removing the team at index 0 moves the winner from index 2 to 1, so it still denotes the
        // same team.
        Assert.Equal((2, 1), (cleaned.teamInfoS!.Length, cleaned.winTeamIndex));
    }

    /// <summary>
    /// The own team is kept in the middle where possible. Of five teams, index 2 starts the view at
    /// 1, but index 4 starts it at 2 so that it ends with the last team.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 0)]
    [InlineData(5, 0, 0)]
    [InlineData(5, 2, 1)]
    [InlineData(5, 4, 2)]
    public void OwnTeamIsShownBetweenNeighbouringRanks(int teams, int own, int first) => Assert.Equal(first, PvpCountPanel.FirstShown(teams, own));

    [Fact]
    public void BattleRuleLimitsPlayerRankAndCount()
    {
        var rule = new PvRuleElement { minPlayerRank = 3, maxPlayerRank = 5 };
        rule.personNumList[1] = 6;
        // Both limits are inclusive: 3 and 5 pass, 2.9 and 5.5 do not.
        Assert.Equal("False True True False", string.Join(' ', new[] { 2.9f, 3, 5, 5.5f }.Select(rule.CheckPlayerRankLimit)));
        Assert.Equal((false, true), (rule.isEnablePersonNum(2), rule.isEnablePersonNum(3)));
        // Empty entries, text that is no number, and 0 are left out.
        Assert.Equal([1001, 2002], PvRuleElement.ItemNumbers("1001,,x,0,2002"));
    }
}
