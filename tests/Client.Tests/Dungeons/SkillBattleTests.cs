/*
 * Checks the helpers behind the skill battle windows: score text, reward text, the loading of the
 * player's own scores and the ranking of a race. The constructor fills the items and interface
 * texts that the reward and score tests compare against. The score request test goes through the
 * fake server, while the others call TechBattleUtil directly with data built in place.
 */
using static GameConstants;
using static TechnicalBattleElement;

/// <summary>The windows of skill battles (challenges with a score and a ranking) show the right rules, prices and results.</summary>
public sealed class SkillBattleTests : FieldTest
{
    const int Plum = 7, Loaf = 8;

    public SkillBattleTests()
    {
        GlobalResources.instance.itemData.Fill(new ItemElement { itemNo = Plum, jpName = "Plum" }, new ItemElement { itemNo = Loaf, jpName = "Loaf" });
        StringTable.SetStringTable(StringTable.TableData.TechBattleResultUI7, "{0} down");
        StringTable.SetStringTable(StringTable.TableData.TechBattleResultUI9, "Garage");
        StringTable.SetStringTable(StringTable.TableData.TechBattleResultUI10, "Letter");
    }

    /// <summary>
    /// The same number reads differently by rule. Quick and FreeWay scores are milliseconds shown
    /// to hundredths: 83450 is 83.45 seconds, or 01:23.45.
    /// </summary>
    [Theory]
    [InlineData(RuleType.Rush, 37, "37 down")]
    [InlineData(RuleType.BossRush, 3, "3 down")]
    [InlineData(RuleType.Damage, 1234, "1.23K")]
    [InlineData(RuleType.Quick, 83450, "01:23.45")]
    [InlineData(RuleType.FreeWay, 90000, "01:30.00")]
    public void SkillBattleScoreFormatMatchesItsRule(RuleType rule, long score, string text) =>
        Assert.Equal(text, TechBattleUtil.GetScoreString(new() { ruleType = rule }, score).Trim());

    [Fact]
    public void SkillBattleRewardsAreGroupedByInventoryThatReceivedThem()
    {
        TechBattleRoomController.RewardInfo bag = new(Plum, 1, InventoryType.BAG), garage = new(Loaf, 2, InventoryType.GARAGE), letter = new(Loaf, 1, InventoryType.INVALID);
        Assert.Equal("", Text());
        Assert.Equal("Garage|Loaf x 2", Text(garage));
        // The groups come out as bag, garage, letter, whatever the order of the arguments, and the
        // bag group has no heading. Item 99 is not in the item table, so it adds no line.
        Assert.Equal("Plum x 1||Garage|Loaf x 2||Letter|Loaf x 1", Text(letter, garage, bag, new(99, 1, InventoryType.BAG)));

        // Line breaks become bars and no-break spaces become plain ones, so that the expected text
        // fits on one line. Two bars in a row are an empty line between groups.
        static string Text(params TechBattleRoomController.RewardInfo[] things) => TechBattleUtil.GetRewerdText(default, things).Replace('\n', '|').Replace('\u00a0', ' ');
    }

    [Fact]
    public void OwnScoresOfAllSkillBattlesAreRequestedTogether()
    {
        GlobalResources.instance.technicalBattleData.Fill(new TechnicalBattleElement { id = 1 }, new TechnicalBattleElement { id = 2 });
        server.Answer<TechnicalBattleBestRankingListRequest>(_ => new TechnicalBattleBestRankingListResponsePacket());
        var data = (GELM.Dungeon.DungeonData.TechnicalData)GELM.Dungeon.DungeonData.Create(new() { npcType = NPCType.TechBattle });
        // The count below covers both calls. A fresh set of four requests for the second battle
        // would bring it to eight.
        for (var battle = 1; battle <= 2; battle++)
        {
            data.StartTask(data.TechnicalMyScore(null, battle, isLastWeek: false, isForce: false));
            Step(9);
        }
        // One request for each kind of group.
        Assert.Equal(4, server.Received.OfType<TechnicalBattleBestRankingListRequest>().Count());
    }

    [Theory]
    [InlineData(-1, "A C B")]
    [InlineData(1, "B A C")]
    public void RaceRankingListsWinnerThenNearestPlayers(int winner, string order)
    {
        // With no winner (-1) the teams are sorted by the smallest subScore: A 10, C 20, B 900.
        // With winner 1, B comes first in spite of its 900, and the others keep that order. The
        // empty team is left out.
        PvpRoomDetailInfo room = new()
        {
            winTeamIndex = winner,
            teamInfoS = [Team(TeamType.Pc, "A", 10), Team(TeamType.Pc + 1, "B", 900), Team(TeamType.Pc + 2, "C", 20), Team(TeamType.Empty, "Nobody", 0)],
        };
        Assert.Equal(order, string.Join(' ', TechBattleUtil.ConvertTeamRankList(room).OrderBy(rank => rank.rank).Select(rank => rank.teamInfo.teamName)));

        static PvpRoomTeamInfo Team(TeamType side, string name, int left) => new() { team_type = side, teamName = name, subScore = left };
    }
}
