/*
 * Compares room settings and entry limits with a player of level 20 and rank 6.2, whom the
 * constructor sets up together with two maps. Rule supplies a rule record from which the settings
 * and editing options are derived. Room supplies a room that the entry tests vary by copying it
 * with one or more changed fields. Both helpers return new objects, so the cases do not influence
 * each other.
 */
using static GameConstants;
using static PvCreateUtility;
using TeamKind = PvRuleElement.TeamType;

/// <summary>Rules for creating and entering rooms: the options of the player who creates the room, and who may enter.</summary>
public sealed class RoomRulesTests : FieldTest
{
    /// <summary>
    /// The two maps differ in their field rule, and that rule decides whether the creator may
    /// change the settings.
    /// </summary>
    const int Duel = 30400, Ranked = 30407;

    public RoomRulesTests()
    {
        GlobalResources.instance.fieldData.Fill(
            new FieldElement { field_no = Duel, field_jname = "The Bobbin's Head", field_rule = FieldVsRule.Deathmatch },
            new FieldElement { field_no = Ranked, field_jname = "The same", field_rule = FieldVsRule.DeathmatchRanking });
        PlayerController.inst.playerStatus.level = 20;
        PlayerController.inst.playerStatus.playerRank = 6.2f;
    }

    /// <summary>
    /// Gives two choices for the number of players, three for the kills, the last without limit,
    /// and a single time limit of 15 minutes.
    /// </summary>
    static PvRuleElement Rule(int map)
    {
        var rule = new PvRuleElement { id = 1, mapNo = map, isWatch = true };
        rule.personNumList[0] = 2;
        rule.personNumList[1] = 6;
        rule.killNumList[0] = 3;
        rule.killNumList[1] = 5;
        rule.killNumList[2] = PvRuleElement.NoKillLimit;
        rule.limitTimeList[0] = 15;
        return rule;
    }

    [Fact]
    public void BattleRoomOptionsFollowRuleAndTimesUseSeconds()
    {
        var setting = new RoomSettings();
        setting.Init(Rule(Duel));
        Assert.Equal("3 5 ∞", string.Join(' ', setting.editData.killNums));
        // Init selects the first choice of each list, and the starting time is still in minutes.
        Assert.Equal((2, 3, 1, Duel), (setting.maxPerson, setting.killNum, setting.startTime, setting.mapNo));
        setting.startTime = setting.editData.GetWaitTime(3);
        setting.killNum = setting.editData.GetKillNum(2);
        // Adjust turns the choices into the values for the request: 15 minutes become 900 seconds,
        // and the choice without kill limit becomes INFINITY_KILL_NUM.
        setting.Adjust();
        Assert.Equal((600, 900, INFINITY_KILL_NUM, (int)FieldVsRule.Deathmatch), (setting.startTime, setting.limitTime, setting.killNum, setting.rule));
    }

    [Fact]
    public void RankedBattleSettingsCannotBeChanged()
    {
        var edit = new PvCreateUtility.RoomEditData(Rule(Ranked), GlobalResources.instance);
        Assert.Equal([false, false, false, false, false, false], [edit.editRoomName, edit.editStartTime, edit.editPass, edit.editWatch, edit.editLevel, edit.editPlayerRank]);
        // A single waiting time is offered, so there is nothing to choose.
        Assert.Equal([5], edit.waitList);
    }

    [Theory]
    [InlineData(0, 1, 5, 20)]
    [InlineData(500, 20, 500, 30)]
    public void RoomLevelLimitsAlwaysIncludeItsCreator(int low, int lowest, int high, int highest)
    {
        // The record carries the table's current version, and its level 30 becomes the upper
        // bound. A minimum of 500 is lowered to the creator's 20, a maximum of 5 is raised to 20,
        // and a maximum of 500 is cut to 30.
        GlobalResources.instance.levelData.Fill(new LevelElement { level = 30, version = (byte)GlobalResources.instance.levelData.currentVersion });
        Assert.Equal((lowest, highest), (FitMinLevel(low), FitMaxLevel(high)));
    }

    /// <summary>
    /// The limits miss the player narrowly: at least level 21, at most level 19, at most rank 6
    /// against 6.2. A guild battle ignores maximum_join, so three players in a room for two still
    /// leave it open until GVG_MAX_ENTRY is reached.
    /// </summary>
    public static TheoryData<string, PvpRoomDetailInfo, bool> Rooms => new()
    {
        { "a free place", Room(2, players: 1), true },
        { "full", Room(2, players: 2), false },
        { "for older ones", Room(2, players: 1) with { limit_lv_min = 21 }, false },
        { "for younger ones", Room(2, players: 1) with { limit_lv_max = 19 }, false },
        { "for weaker ones", Room(2, players: 1) with { limitPlayerRankMax = 6 }, false },
        { "for guilds", Room(2, players: 1) with { TeamType = (byte)TeamKind.GUILD }, false },
        { "for parties", Room(2, players: 1) with { TeamType = (byte)TeamKind.PARTY }, false },
        { "a guild battle beyond its number", Room(2, players: 3) with { rule = FieldVsRule.GvG }, true },
        { "a guild battle that is full", Room(2, players: GVG_MAX_ENTRY) with { rule = FieldVsRule.GvG }, false },
    };

    /// <summary>
    /// The description is passed as the assertion's message, so a failing case can be identified.
    /// </summary>
    [Theory]
    [MemberData(nameof(Rooms))]
    public void JoiningBattleRoomDependsOnFreeSeatsLevelAndTeamType(string what, PvpRoomDetailInfo room, bool isOpen) =>
        Assert.True(isOpen == PvEntryUtility.CheckAccept(room, null, []), what);

    // Each row holds the IDs of the first team's group, the second team's group and the player's own group, the number of players in the
    // second team, and whether the player may enter. All members of a group must be in the same team.
    [Theory]
    [InlineData(11, 22, 22, 3, true)]
    [InlineData(11, 22, 22, 4, false)]
    [InlineData(11, 22, 33, 0, false)]
    [InlineData(11, 0, 33, 0, true)]
    public void PartyMembersJoinSameBattleTeam(long first, long second, long own, int onSecond, bool isOpen)
    {
        // Eight places make four per team, so a second team of three has room and one of four does
        // not. Group 33 matches neither team and can enter only where an ID is 0, meaning that no
        // group has taken that team.
        var room = Room(8, onSecond) with { TeamType = (byte)TeamKind.PARTY, team1_search_no = first, team2_search_no = second, search_no = own };
        Assert.Equal(isOpen, room.isPvpRoomJoinable());
    }

    /// <summary>
    /// The players are all put in team type 2, the second team, which is why the number of players
    /// can serve as the size of that team.
    /// </summary>
    static PvpRoomDetailInfo Room(int places, int players) => new()
    {
        rule = FieldVsRule.Deathmatch, maximum_join = places, limit_lv_min = 1, limit_lv_max = 30, limitPlayerRankMax = 99,
        playerInfoS = [.. Enumerable.Range(0, players).Select(no => new PvpRoomPalyerInfo { character_no = no, team_type = (TeamType)2 })],
    };
}
