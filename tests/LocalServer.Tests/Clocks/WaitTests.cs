/*
 * Tests waits, daily and monthly limits, gifts and weekly progress while the system clock jumps
 * ahead or back. Most tests walk through a list of visits, given as days from the start, and
 * compare each result with the one expected for that day. The order of visits matters, because
 * each one uses something up or adds progress that later visits build on. Some tests also restart
 * the server between visits, so that the result depends on saved data.
 */
namespace LocalServer;

public sealed class WaitTests : TownTest
{
    const int LetterFromTheWind = 3701, OneGoodFight = 2803, FiftyTimesForUs = 2813;
    /// <summary>
    /// Names the one entry in the list of limits that is renewed by month, and is compared by name
    /// when the expected value is chosen.
    /// </summary>
    const string Monthly = "piece of the month";

    [Fact]
    public void WaitingTimesStayNormalAfterSystemClockWasYearAhead()
    {
        var character = Player.Character;
        var today = running.Now;
        var recipe = Server.Tables.myRoomRecipeData.values.First();
        var guild = new Guild { Name = "Looms", Members = { new() { No = character.No, Joined = today.AddYears(1) } } };
        var plot = new FarmPlot { Seed = Server.Tables.guildRoomSeedItemData.GetTreeSeedID(), Ripe = today.AddYears(1) };
        guild.Farms[1] = new() { Plots = { plot } };
        // Written to the database behind the server's back, so it takes effect when the server
        // loads its data after the crash.
        new NumberedRecords<Guild>(Server.Database, "guilds").Add(guild);
        character.Dp = 1;
        character.DpTime = today.AddYears(1);
        character.WorldLineEnd = today.AddYears(1);
        character.Names.Add(new(today.AddYears(1), "Rown", "Rowan"));
        // Two crafts show both cases: an end a year away is cut to one full crafting time from
        // today, and an end one second away is left alone.
        character.MyRoom = new() { Crafts = { [0] = new() { Recipe = recipe.id, End = today.AddYears(1) }, [1] = new() { Recipe = recipe.id, End = today.AddSeconds(1) } } };
        Player.Save();

        Crash();
        // The corrected times are saved, so that the waiting time does not start again with each login.
        running.Now = today.AddMinutes(2);
        Crash();
        character = Player.Character;
        Assert.Equal((Server.Tables.constData.maxDp, TimeSpan.Zero), AdventurePoints.Of(character, Server));
        Assert.Equal(today, character.Names[0].Time);
        Assert.Equal([today + recipe.create_time, today.AddSeconds(1)], character.MyRoom!.Crafts.Values.Select(craft => craft.End));
        guild = Server.Get<Guilds>().Of(character)!;
        Assert.Equal(today, guild.Members[0].Joined);
        // Ripening depends on the seed, so the test accepts any time within 30 days instead of an
        // exact one.
        Assert.InRange(guild.Farms[1].Plots[0].Ripe, today, today.AddDays(30));
    }

    [Fact]
    public void DailyAndMonthlyLimitsResetNormallyAfterSystemClockWasAhead()
    {
        var today = running.Now;
        var other = Server.Characters.Find(Peer.Create("Suli"))!;
        var errand = Server.Tables.questData.values.First(quest => quest.repeatType == QuestElement.RepeatType.Daily).questId;
        var events = Server.Get<ScoreEvents>();
        var limited = Server.Tables.shopProductData.values.First(product => product is { limit: > 0, schedule: 0, isOfAccount: false });
        // Gives the account plenty to spend, so that a purchase fails because of its limit and not
        // for want of money.
        Server.Get<Purse>().Credit(Server.Accounts.Of(Player.Character), 100_000);
        // Each function tells whether its allowance is still open and uses it up in the same call.
        // It must therefore run exactly once per visit, and a second visit on the same day gets
        // false.
        var kinds = new (string Name, Func<bool> Have)[]
        {
            ("gift", () => Peer.Ask<LoginBonusGetResponsePacket>(new LoginBonusGetRequestPacket()).totalLoginBonusInfo.isGetBonus),
            ("errand", () =>
            {
                var isOpen = !Peer.Ask<QuestClearListResponse>(new QuestClearListRequest()).infoS!.Any(done => done.questId == errand);
                // Marks the errand as done today, after the check, so that it is closed for the
                // rest of the day.
                Player.Character.DoneQuests[errand] = Server.EventTime.Today;
                return isOpen;
            }),
            ("deed", () =>
            {
                // A talk is noted before the check and the fight only after it. The fight earns
                // the achievement, which is how a later visit on the same day finds it.
                Deeds.Note(Player, AchieveType.NpcTalk);
                var isOpen = !Player.Character.Achievements.Contains(OneGoodFight);
                Deeds.Note(Player, DeedFlag.Fight);
                return isOpen;
            }),
            ("room", () =>
            {
                // Five is the full stamina. Tire then lowers it, so a second look on the same day
                // finds less.
                var isFresh = events.StaminaOf(Player.Character) == 5;
                events.Tire(Player.Character);
                return isFresh;
            }),
            ("opponent", () =>
            {
                var counts = Opponents.Count(Player.Character, [other], Server);
                // Three meetings use up the day's allowance for this opponent.
                for (var i = 0; i < 3; i++)
                    Opponents.Meet(Player.Character, [other], Server);
                return counts;
            }),
            ("draw", () => Shop("gacha/purchase", ("gacha_id", $"{LetterFromTheWind}"), ("set_id", "1"), ("revolving_type_code", "gacha_daily_free"))),
            (Monthly, () => Shop("product/purchase", ("product_id", $"{limited.id}"), ("purchase_number", $"{limited.limit}"))),
        };
        Player.Character.DoneQuests[1] = Server.EventTime.Today;
        // Grants the achievements that OneGoodFight requires before it is shown, so that the fight
        // can earn it.
        Player.Character.Achievements = [.. Server.Tables.achievementData.Find(OneGoodFight)!.showConditionAchieveIds];
        Player.Save();

        (int, bool, bool)[] visits = [(1, true, true), (36, true, true), (1, false, false), (2, true, false), (2, false, false), (3, true, false), (31, true, true)];
        // Day 36 is the wrong clock. Back on day 1 nothing is open, because that day's use is
        // remembered, but day 2 opens the daily limits although day 36 was used before it. The
        // monthly one stays closed until day 31.
        foreach (var (day, isNewDay, isNewMonth) in visits)
        {
            running.Now = today.AddDays(day);
            running.Run();
            foreach (var (name, have) in kinds)
                Assert.Equal((day, name, name == Monthly ? isNewMonth : isNewDay), (day, name, have()));
        }
    }

    [Fact]
    public void DailyGiftIsNotRepeatedAfterSystemClockWasBehind()
    {
        Player.Character.DoneQuests[1] = Server.EventTime.Today;
        Player.Save();
        var today = running.Now;
        int[] visits = [1, 2, 3, 4, 5, 6, 7, 8, 9, -12, 9, 10];
        // Select is lazy, so the visits take place only when the assertion below reads gifts.
        var gifts = visits.Select(day =>
        {
            running.Now = today.AddDays(day);
            Peer.Renew();
            Crash();
            running.Run();
            // No visit may count as a return after a long absence, not even the one that jumps
            // from day -12 to day 9.
            Assert.NotEqual(ServerApiResult.GAMEAPIRESULT_OK, Peer.Ask<ComeBackCheckResponsePacket>(new ComeBackCheckRequestPacket()).result);
            return Peer.Ask<LoginBonusGetResponsePacket>(new LoginBonusGetRequestPacket()).totalLoginBonusInfo.isGetBonus;
        });
        // Days 1 to 9 each bring a gift. Day -12 and the second day 9 bring none, and day 10 is
        // new again.
        Assert.Equal([.. Enumerable.Repeat(true, 9), false, false, true], gifts);
    }

    [Theory]
    [InlineData(35)]
    [InlineData(-21)]
    public void WeeklyAchievementKeepsProgressAfterWrongSystemClock(int days)
    {
        var today = running.Now;
        (int Day, int Count)[] visits = [(0, 30), (days, days > 0 ? 1 : 31), (0, 31), (1, 32), (9, 1)];
        // The first visit adds 30 and the others 1 each. With 35 days the wrong week starts at 1,
        // and day 0 then continues from 30 to 31. With -21 days the wrong clock shows 31, and day
        // 0 shows 31 again, so that step is not counted twice. Day 1 adds to the same week, and
        // day 9 starts anew.
        foreach (var (day, count) in visits)
        {
            running.Now = today.AddDays(day);
            Peer.Renew();
            Crash();
            // Day 0 is visited twice, so the expected count is needed to tell the first visit,
            // which adds 30, from the second, which adds 1.
            Deeds.Note(Player, AchieveType.SystemFlag, FiftyTimesForUs, day == 0 && count == 30 ? 30 : 1);
            Assert.Equal((day, count), (day, Player.Character.Slain[FiftyTimesForUs]));
        }
    }

    [Fact]
    public void AdventurePointsKeepRecoveringWhenSystemClockIsSetBack()
    {
        var today = running.Now;
        running.Now = today.AddYears(1);
        // Lets the server see the clock a year ahead before it is turned back.
        running.Run();
        Player.Character.Dp = 1;
        Player.Character.DpTime = running.Now;
        running.Now = today;
        running.Run();
        // DpTime lay a year in the future and must be drawn back to the present, or recovery would
        // stand still until then.
        Assert.Equal(today, Player.Character.DpTime);
    }

    // Gets a new token for each request, because tokens are valid for only half a day.
    bool Shop(string path, params (string, string)[] form) =>
        running.Ask(path, [("dravono_id", Peer.Account.id), ("dravono_token", running.SignIn(Peer.Account.secret).token), .. form]).text.Contains(PurchaseCode.Ok);
}
