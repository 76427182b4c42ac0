/*
 * Checks the rules of the guild farm: which seeds are offered, how long fishing takes, which
 * effect a plot shows, and when a plot is ripe. The table tests first fill the shared global
 * tables with a few rows and then query them, so the rows of a test are its whole input. Times are
 * passed in or derived from one clock reading, which keeps the results independent of the real
 * date.
 */
using static GuildRoomFarmEffectData;
using static GuildRoomFarmKind;

public class GuildFarmTests : GameTest
{
    static GlobalResources Tables => GlobalResources.instance;

    [Fact]
    public void GuildFarmOffersSeedsByLevelDayAndSeason()
    {
        var today = new DateTime(2027, 1, 6, 9, 0, 0);                                                  // a Wednesday
        // Day -1 fits every day and 3 is Wednesday. Row 3 fails on the day, row 4 needs level 2,
        // and row 7 is of another kind.
        Tables.guildRoomSeedItemData.Fill(
            new GuildRoomSeedItemElement { id = 1, kind = 1, day_of_week = -1 },
            new GuildRoomSeedItemElement { id = 2, kind = 1, day_of_week = 3 },
            new GuildRoomSeedItemElement { id = 3, kind = 1, day_of_week = 4 },
            new GuildRoomSeedItemElement { id = 4, kind = 1, day_of_week = -1, need_level = 2 },
            new GuildRoomSeedItemElement { id = 5, kind = 1, day_of_week = -1 },
            new GuildRoomSeedItemElement { id = 6, kind = 1, day_of_week = -1 },
            new GuildRoomSeedItemElement { id = 7, kind = 2, day_of_week = -1 });
        // The start counts and the end does not: at nine o'clock, row 5 has been on offer since
        // midnight, while row 6 ended then.
        Tables.guildRoomSeedItemData.Find(5)!.time_start = today.Date;
        Tables.guildRoomSeedItemData.Find(6)!.time_end = today.Date;
        Assert.Equal([1, 2, 5], Tables.guildRoomSeedItemData.FindAll(1, 1, today));
    }

    [Fact]
    public void BonusDoesNotShortenMinimumFishingTime()
    {
        Tables.guildRoomSeedLotteryData.Fill(new GuildRoomSeedLotteryElement { id = 1, bonus = 1 }, new GuildRoomSeedLotteryElement { id = 1 },
            new GuildRoomSeedLotteryElement { id = 1 });
        // The draws take 1, 2 and 3 hours. The one-hour draw is the bonus, so the minimum is 2.
        foreach (var (hours, draw) in Tables.guildRoomSeedLotteryData.FindAll(1).Index())
            draw.fish_time = TimeSpan.FromHours(hours + 1);
        Tables.guildRoomSeedLotteryData.GetFishTime(1, out var min, out var max);
        Assert.Equal((2, 3), (min.TotalHours, max.TotalHours));
    }

    [Fact]
    public void FarmPlotWithoutOwnEffectUsesStandardEffect()
    {
        Tables.guildRoomFarmEffectData.Fill(new GuildRoomFarmEffectElement { kind = 1, state = State.kInSeed, effect_id = "SPROUT" });
        // The row names no plot, yet it serves plot 2. A state without a row gives null.
        Assert.Equal("SPROUT", Tables.guildRoomFarmEffectData.Find(1, State.kInSeed, 2)?.effect_id);
        Assert.Null(Tables.guildRoomFarmEffectData.Find(1, State.kEmpty, 0));
    }

    [Fact]
    public void FarmTreeBecomesRipeAfterItsRemainingTime()
    {
        Tables.guildRoomSeedItemData.Fill(new GuildRoomSeedItemElement { id = 9, kind = (int)kTree });
        var now = Clock.LocalTime.DateTime;
        // Only plot 1 is reported, so plot 0 is filled in as empty.
        GuildRoomFacilityInfo[] plots = [new() { farm_kind = (int)kTree, farm_index = 1, time_left = 30 }];
        var trees = GetFrameSituationInGuildRoomFacilityInfo.GetSituations(plots, 2, (int)kTree, now);
        Assert.Equal([State.kEmpty, State.kInSeed], trees.Select(tree => tree.state));
        // The last argument is the time at which the remaining 30 seconds were measured; 31
        // seconds later the tree is ripe.
        Assert.Equal(State.kHarvest, GetFrameSituationInGuildRoomFacilityInfo.GetSituations(plots, 2, (int)kTree, now.AddSeconds(-31))[1].state);
    }

    /// <summary>
    /// Partial items round up: 95 / 30 gives 4. An item worth 0 minutes gives 1000 instead of a
    /// division by zero.
    /// </summary>
    [Theory]
    [InlineData(95, 30, 4)]
    [InlineData(60, 30, 2)]
    [InlineData(1, 30, 1)]
    [InlineData(60, 0, 1000)]
    public void InstantHarvestItemCountFollowsRemainingTime(int left, int minutes, int count) =>
        Assert.Equal(count, GELM.GuildFarmFieldTimeShortenController.CountFor(TimeSpan.FromMinutes(left), minutes));
}
