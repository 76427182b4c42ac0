/// <summary>
/// Checks when sieges take place and who may use what a siege has won, with all times counted from
/// a fixed Monday. The timetable tests fill global tables and ask for the siege to show at a given
/// moment. The waiting time test takes the later joining date, so 3 days in the alliance and 20 in
/// the guild leave 10 - 3 = 7 days, and equal dates count as the alliance's. The fort test builds
/// its data directly and compares a series of permissions.
/// </summary>
public sealed class SiegeTests : GameTest
{
    static readonly DateTime Monday = new(2027, 1, 4);

    [Theory]
    [InlineData("18:30", "19:00-20:00")]
    [InlineData("19:30", "19:00-20:00")]
    [InlineData("20:00", "19:00-20:00")]
    [InlineData("20:15", "19:30-20:30")]
    [InlineData("20:45", "21:00-22:00")]
    [InlineData("22:30", null)]
    public void RunningSiegeIsShownBeforeNextOne(string now, string? found)
    {
        // The records are deliberately unsorted, and one belongs to the day before, so neither
        // file order nor time of day alone gives the right siege. While two overlap, the one that
        // began earlier is shown, up to and including its end at 20:00.
        GlobalResources.instance.siegeTimeTableData.Fill<Siege>(new("20270104", "21:00", "22:00"), new("20270104", "19:30", "20:30"), new("20270104", "19:00", "20:00"),
            new("20270103", "19:00", "20:00"));
        var siege = GlobalResources.instance.siegeTimeTableData.FindMostRecent(Monday + TimeSpan.Parse(now));
        Assert.Equal(found, siege is null ? null : $"{siege.game_start_time:hh\\:mm}-{siege.game_end_time:hh\\:mm}");
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(2, 2)]
    [InlineData(3, 9)]
    public void WeeklySiegeOccursOnConfiguredDay(int today, int day)
    {
        // Weekday 4 falls on Wednesday, two days after Monday. At 23:00 that day the siege is over
        // but is still the one found, and from Thursday on it is the one of the next week, day 9.
        GlobalResources.instance.constData.Fill(["SiegeHoldWeekday", "4"], ["SiegeHoldTime", "20:00", "21:00"]);
        Assert.Equal(Monday.AddDays(day), GlobalResources.instance.siegeTimeTableData.FindMostRecent(Monday.AddDays(today).AddHours(23))!.game_period);
    }

    // Each row holds the days since the guild joined its alliance, and the days since the player joined the guild. Both must be at least
    // ten before the player may take part.
    [Theory]
    [InlineData(3, 20, true, 7)]
    [InlineData(2, 2, true, 8)]
    [InlineData(20, 4, false, 6)]
    [InlineData(20, 11, null, 0)]
    public void FortWaitingTimeCountsFromLaterOfGuildAndAllianceJoining(int alliance, int guild, bool? isOfAlliance, int rest) =>
        Assert.Equal(isOfAlliance is { } decides ? new FortWait(decides, TimeSpan.FromDays(rest)) : null,
            FortWait.Of(Monday.AddDays(-alliance), Monday.AddDays(-guild), Monday, 10));

    [Fact]
    public void OnlyMembersPresentAtFortCaptureMayEnterFortDungeon()
    {
        var taken = Monday.ToLocalTime();
        var forts = new SiegeFortDatas
        {
            fortInfos =
            [
                new() { fort_no = 3, owner_allience_no = 7, owner_change_time = taken },
                // The alliance owns these two forts only because guilds that had captured them earlier joined it.
                new() { fort_no = 5, owner_allience_no = 7, owner_change_time = taken, has_taken = 1 },
                new() { fort_no = 6, owner_allience_no = 7, owner_change_time = taken, has_taken = -1 },
            ],
            myAlliInfo = new() { infoS = [new() { guild_no = 1, join_time = 1000 }, new() { guild_no = 2, joined = Monday.AddDays(2) }] },
        };
        // In order: no guild and no forts asked for is permitted; one owned fort among several
        // suffices; joining a second after the capture is too late; guild 2 joined the alliance
        // after it; alliance 8 owns nothing; guild 9 is not in the alliance. For fort 5 the mark 1
        // permits even late members, and for fort 6 the mark -1 refuses even early ones.
        Assert.Equal([true, true, false, false, false, false, true, false],
        [
            forts.IsPermit(0, 0, taken, []), forts.IsPermit(1, 7, taken, [4, 3]), forts.IsPermit(1, 7, taken.AddSeconds(1), [3]),
            forts.IsPermit(2, 7, taken, [3]), forts.IsPermit(1, 8, taken, [3]), forts.IsPermit(9, 7, taken, [3]),
            forts.IsPermit(2, 7, taken.AddSeconds(1), [5]), forts.IsPermit(1, 7, taken, [6]),
        ]);
    }

    /// <summary>A record of the siege table, as it is stored in the table's file.</summary>
    sealed class Siege(string day, string start, string end) : ITableRecord
    {
        /// <summary>
        /// The codec reads or writes the strings in the order of these calls, so it must remain
        /// day, start, end.
        /// </summary>
        public void Fields(RecordCodec c)
        {
            c.Str8(ref day);
            c.Str8(ref start);
            c.Str8(ref end);
        }
    }
}
