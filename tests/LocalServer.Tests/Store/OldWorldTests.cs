using System.Reflection;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace LocalServer;

public sealed class OldWorldTests : TownTest
{
    [Fact]
    public void StatusTakesNoLongerWithFullBagAndThousandsOfPets()
    {
        var inNewWorld = OperationsOf(Player.Recalculate);
        FillBag();
        Server.Database.Transact(() =>
        {
            for (var owner = 1000; owner < 3000; owner++)
                Server.Get<Pets>().Store.Add(new() { Account = owner, No = 1 });
        });
        Assert.InRange(OperationsOf(Player.Recalculate), 1, 2 * inNewWorld);
    }

    // Counts what the database does. Unlike the time, this is the same in each run.
    int OperationsOf(Action action)
    {
        var world = ((SqliteConnection)typeof(Database).GetField("_connection", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(Server.Database)!).Handle;
        var operations = 0;
        raw.sqlite3_progress_handler(world, 1, _ => ++operations * 0, null);
        action();
        raw.sqlite3_progress_handler(world, 0, null, null);
        return operations;
    }
}
