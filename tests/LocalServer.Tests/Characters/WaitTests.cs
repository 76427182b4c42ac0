/*
 * Tests that times stored while the clock was a year ahead do not make a player wait for a year.
 * The first test saves such times, restarts the server twice and reads the mended values. The
 * second turns the clock back during play and lets the server step, without any restart.
 */
namespace LocalServer;

public sealed class WaitTests : TownTest
{
    [Fact]
    public void WhoWasAYearAheadForADayWaitsNoLongerThanOthers()
    {
        var character = Player.Character;
        var today = running.Now;
        var recipe = Server.Tables.myRoomRecipeData.values.First();
        var guild = new Guild { Name = "Looms", Members = { new() { No = character.No, Joined = today.AddYears(1) } } };
        var plot = new FarmPlot { Seed = Server.Tables.guildRoomSeedItemData.GetTreeSeedID(), Ripe = today.AddYears(1) };
        guild.Farms[1] = new() { Plots = { plot } };
        // The guild goes straight into the database, so the server first meets it when it loads
        // its data after the crash.
        new NumberedRecords<Guild>(Server.Database, "guilds").Add(guild);
        character.Dp = 1;
        character.DpTime = today.AddYears(1);
        character.WorldLineEnd = today.AddYears(1);
        character.Names.Add(new(today.AddYears(1), "Rown", "Rowan"));
        // The second craft ends one second from now, which is a normal wait. It must keep its end,
        // while the first is cut to one full crafting time from today.
        character.MyRoom = new() { Crafts = { [0] = new() { Recipe = recipe.id, End = today.AddYears(1) }, [1] = new() { Recipe = recipe.id, End = today.AddSeconds(1) } } };
        Player.Save();

        Crash();
        // What was mended lasts: no wait begins anew with each visit.
        running.Now = today.AddMinutes(2);
        Crash();
        character = Player.Character;
        Assert.Equal((1, TimeSpan.FromMinutes(1)), AdventurePoints.Of(character, Server));
        Assert.Equal(today, character.Names[0].Time);
        Assert.Equal([today + recipe.create_time, today.AddSeconds(1)], character.MyRoom!.Crafts.Values.Select(craft => craft.End));
        guild = Server.Get<Guilds>().Of(character)!;
        Assert.Equal(today, guild.Members[0].Joined);
        // The growing time depends on the seed, so only a range is checked.
        Assert.InRange(guild.Farms[1].Plots[0].Ripe, today, today.AddDays(30));
    }

    [Fact]
    public void WhoseClockIsSetBackWhileHePlaysWaitsNoLongerEither()
    {
        var today = running.Now;
        running.Now = today.AddYears(1);
        // The server must run for a while with the clock ahead before it is turned back, or it
        // would have no change to notice.
        Wait(4);
        Player.Character.Dp = 1;
        Player.Character.DpTime = running.Now;
        running.Now = today;
        Wait(4);
        Assert.Equal(today, Player.Character.DpTime);

        void Wait(int seconds)
        {
            for (var i = 0; i < seconds; i++)
                Server.Step(1);
        }
    }
}
