/*
 * Checks the entry conditions, opening hours, recruitment settings, time texts and ranking of
 * dungeons through the helpers of META. The constructor puts one dungeon and a ticket item into
 * the global tables, and tests then change the shared _dungeon before they ask. Check runs the
 * entry conditions for a fixed player, so the expected results depend on the numbers set there.
 */
using System.Globalization;
using GELM.Dungeon;
using static ConditionResult;
using static DungeonElement;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Rules for the entry into dungeons: level, gear, time and companions.</summary>
public sealed class DungeonRuleTests : FieldTest
{
    const int Ticket = 7, Hat = 8;

    static GlobalResources Tables => GlobalResources.instance;

    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so changes to this dungeon do
    /// not reach the next case.
    /// </summary>
    readonly ChallengeDungeonElement _dungeon = new() { id = 1, shopNo = 5 };

    public DungeonRuleTests()
    {
        Tables.itemData.Fill(new ItemElement { itemNo = Ticket, jpName = "Ticket" });
        Tables.challeDungeonData.Fill(_dungeon);
    }

    /// <summary>
    /// The limits are set around the player in Check, who has level 20, inspection 500, 10 DP and
    /// 50 points. A value equal to a limit passes: level 20 meets a minimum of 20, but not 21.
    /// Unlocked tickets add up to 1 + 2 = 3, so a cost of 3 is met and a cost of 4 is not, although
    /// 9 more are locked. The last row breaks two rules at once, so the result must combine both
    /// flags.
    /// </summary>
    public static TheoryData<string, Action<ChallengeDungeonElement>, ConditionResult> Conditions => new()
    {
        { "nothing", dungeon => dungeon.lvLimitMin = 20, None },
        { "too young", dungeon => dungeon.lvLimitMin = 21, NotEnoughLv },
        { "too old", dungeon => dungeon.lvLimitMax = 19, NotEnoughLv },
        { "too weak", dungeon => dungeon.limitInspectionMin = 501, NotEnoughInspection },
        { "alone", dungeon => dungeon.joinGroupType = JoinGroupType.Party, NotJoinParty },
        { "no guild", dungeon => dungeon.joinGroupType = JoinGroupType.Guild, NotJoinGuild },
        { "no fort", dungeon => dungeon.permitFortNos = [1], NotHavFort },
        { "another hat", dungeon => dungeon.entryApproveEquipItemNos = [9], NotMatchApproveEquip },
        { "tired", dungeon => dungeon.createCost.dp = 11, NotEnoughDp },
        { "enough DP", dungeon => dungeon.createCost.dp = 10, None },
        { "locked tickets", dungeon => dungeon.createCost.itemInfo = new(Ticket, 4), NotEnoughItem },
        { "enough tickets", dungeon => dungeon.createCost.itemInfo = new(Ticket, 3), None },
        { "no deputy, and too few points", dungeon => dungeon.createCost.gp = 100, NotCreateGpCostRoom | NotEnoughGp },
    };

    [Theory]
    [MemberData(nameof(Conditions))]
    public void EachDungeonEntryConditionIsChecked(string what, Action<ChallengeDungeonElement> ask, ConditionResult expected)
    {
        // The change must come before Check, which reads the dungeon's current limits. The default
        // argument means that nothing has been paid yet.
        ask(_dungeon);
        Assert.True(expected == Check(default), what);
    }

    [Fact]
    public void PaidDungeonCostIsNotRequiredAgain()
    {
        // Each cost is more than the player has: 50 DP against 10, 100 points against 50, and 9
        // tickets against 3 usable ones. The paid flags alone make the result None, and they also
        // lift the deputy rule.
        _dungeon.createCost.dp = 50;
        _dungeon.createCost.gp = 100;
        _dungeon.createCost.itemInfo = new(Ticket, 9);
        Assert.Equal(None, Check(new() { paid_cost_dp = true, paid_cost_gp = true, paid_cost_item = true }));
    }

    /// <summary>
    /// March 29, 2027 is a Monday. With an offset of 5:00 the dungeon's Monday lasts from 05:00
    /// that day until just before 05:00 on Tuesday.
    /// </summary>
    [Theory]
    [InlineData("2027-03-29T04:59", false)]
    [InlineData("2027-03-29T05:00", true)]
    [InlineData("2027-03-30T04:59", true)]
    [InlineData("2027-03-30T05:00", false)]
    public void DungeonDayBeginsAtConfiguredHour(string time, bool isOpen)
    {
        Tables.constData.Fill(["ChallengeDungeonResetTimeOffset", "5:00"]);
        _dungeon.week = Week.Monday;
        // The time is taken in the event time zone, so that the server's answer reads as the same
        // clock time after conversion.
        server.AnswerCommand("GetSrvTime", new DateTimeOffset(DateTime.Parse(time, CultureInfo.InvariantCulture), CommonUtilBase.eventTimeOffset).ToUnixTimeSeconds());
        SceneManager.serverTimeManager.UpdateSeverTimeChace();
        // The step lets the answer arrive; without it the check would still use the earlier time.
        Step();
        Assert.Equal(isOpen, META.CheckValidJointDungeon(_dungeon, null, JoinMode.Create));
    }

    /// <summary>
    /// The numbers stand for style, automatic start, rounds and first-time flag, in that order.
    /// Missing ones at the end become false or 0, as in "4,1", and a text without a readable style
    /// gives AnyOne.
    /// </summary>
    [Theory]
    [InlineData("1,1,3,0", RecruitStyle.Party, true, 3, false)]
    [InlineData("0,1,5,1", RecruitStyle.AnyOne, true, 5, true)]
    [InlineData("6", RecruitStyle.Friend, false, 0, false)]
    [InlineData("4,1", RecruitStyle.Guild, true, 0, false)]
    [InlineData("x", RecruitStyle.AnyOne, false, 0, false)]
    [InlineData("", RecruitStyle.AnyOne, false, 0, false)]
    public void RecruitmentSettingsAreReadFromRoomComment(string comment, RecruitStyle style, bool isAuto, int rounds, bool isFirst) =>
        Assert.Equal(new(style, isAuto, rounds, isFirst), META.ParseRoomComment(comment));

    [Fact]
    public void UnavailableRecruitmentTypeFallsBackToAllowedOne()
    {
        Tables.constData.Fill(["ChallengeDungeonGroupRecruit", "true"]);
        Assert.Equal([RecruitStyle.AnyOne, RecruitStyle.Friend, RecruitStyle.Party, RecruitStyle.Guild, RecruitStyle.Alliance, RecruitStyle.Single], META.GetValidRecruitStyles(_dungeon).Select(info => info.style));
        // A style on offer is kept. Expert is not in the list above and 99 is no known style, so
        // both fall back to AnyOne.
        Assert.Equal((RecruitStyle.Friend, RecruitStyle.AnyOne, RecruitStyle.AnyOne), (Chosen(RecruitStyle.Friend), Chosen(RecruitStyle.Expert), Chosen((RecruitStyle)99)));
        _dungeon.joinGroupType = JoinGroupType.Party;
        // Friend was allowed before the group type changed; now the choice has to move to Party.
        Assert.Equal(RecruitStyle.Party, Chosen(RecruitStyle.Friend));

        RecruitStyle Chosen(RecruitStyle last) => META.GetRecruitStyle(_dungeon, last).style;
    }

    [Fact]
    public void DungeonTimesAreRoundedDownForDisplay()
    {
        // 3725 seconds are 62:05, but full hours are dropped, which leaves 02:05. 59.999 is cut to
        // 59.99, not rounded up, while 59.9996 becomes 60 when rounded to milliseconds and so
        // shows a full minute.
        Assert.Equal(["02:05", "00:59.99", "01:00.00", "01:01"],
            [META.SecTimeText_mmss(3725), META.SecTimeText_mmssff(59.999), META.SecTimeText_mmssff(59.9996), META.MsecTimeText_mmss(61000)]);
    }

    [Fact]
    public void DungeonsAreSortedByPriority()
    {
        ChallengeDungeonElement[] dungeons = [new() { category = "A", sortPriority = 1 }, new() { category = "B", sortPriority = 5 }, new() { category = "A", sortPriority = 3 }];
        // Groups are ordered by their highest priority, so B with 5 comes before A with 3, and
        // within a group higher priorities come first.
        Assert.Equal(["B 5", "A 3 1"], META.Convert(dungeons).Select(group => $"{group.Key} {string.Join(' ', group.Value.Select(dungeon => dungeon.sortPriority))}"));
    }

    [Theory]
    [InlineData(false, "8 5 2 1", 2, "1,230")]
    [InlineData(true, "1 2 5 8", 3, "00:00:01.23")]
    public void DungeonRankingSortsByTimeOrScore(bool isTimed, string order, int rank, string score)
    {
        own.playerNo = 7;
        var battle = new Battle(isTimed) { joinGroupType = JoinGroupType.Single };
        // The rows are unsorted, and the player's own row, number 7, has the score 5. By score it
        // follows 8 and gets rank 2; by time it follows 1 and 2 and gets rank 3.
        var ranking = new DungeonRankingInfo { topScore = 5, scoreInfos = [Row(1, 2), Row(7, 5), Row(3, 8), Row(4, 1)] };
        var sorted = META.SortRanking(battle, ranking);
        Assert.Equal((order, rank), (string.Join(' ', sorted.scoreInfos!.Select(row => row.score)), sorted.myRank));
        // A top score of 0 means no result of one's own, so the rank is 0 even though the list
        // holds a row for the player.
        Assert.Equal(0, META.SortRanking(battle, ranking with { topScore = 0 }).myRank);
        // A score of 0 shows dashes. 1230 is a plain number in a score battle, but milliseconds in
        // a timed one, hence 1.23 seconds.
        Assert.Equal(("---", score), (META.ScoreText(battle, 0), META.ScoreText(battle, 1230)));

        static DungeonRankingScoreInfo Row(int player, long points) => new(new(player, 0, 0, ""), [], points);
    }

    /// <summary>
    /// Fixes the room mode and lets the test choose whether the battle is timed, which decides the
    /// sort direction and the score format.
    /// </summary>
    sealed class Battle(bool hasClock) : DungeonElement
    {
        public override PvpRoomMode roomMode => PvpRoomMode.TechnicalBattle;
        public override bool isTimed => hasClock;
    }

    /// <summary>
    /// The player wears the item with unique number 1, the hat, and is a plain guild member without
    /// a party or fort. The conditions table is worked out from these values, so changing one here
    /// shifts the expected results there.
    /// </summary>
    ConditionResult Check(PvpRoomPaidInfo paid) => META.CheckCondition(_dungeon, null, new() { inBaseLv = 20, inspection = 500, inAdventurePoint = 10 },
        [Item(1, Hat, 1), Item(2, Ticket, 1), Item(3, Ticket, 2), Item(4, Ticket, 9) with { locked = true }],
        new() { inEquipItemList = { [0] = 1 } }, new() { info = { deliveryPoint = 50 }, member_infoS = [new() { charactor_no = own.playerNo }] }, JoinMode.Create, paid);

    static Bag Item(long uid, int no, int count) => new() { itemUniqueNo = uid, itemNo = no, itemCount = count };
}
