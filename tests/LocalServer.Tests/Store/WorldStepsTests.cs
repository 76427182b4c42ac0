/*
 * Checks that databases of earlier versions can be upgraded without losing anything. The example
 * files are SQL scripts named after their version, and Open turns one into a database for a test.
 * One test plays on each upgraded example, and another demands that the newest example has a value
 * for every stored field, so that a loss would be noticed. The remaining tests call
 * WorldSteps.Take with small steps of their own to check order, rollback and backup.
 */
using Microsoft.Data.Sqlite;

namespace LocalServer;

public sealed class WorldStepsTests : IDisposable
{
    /// <summary>
    /// The sign-in must lead to the account stored in the example files, so changing this text
    /// would make the upgrade test miss its character.
    /// </summary>
    const string Key = "Rowan has played for a long time.";

    static readonly string Kept = Path.Combine(AppContext.BaseDirectory, "Store/Worlds");

    /// <summary>Database versions for which there is an example file.</summary>
    public static TheoryData<int> Versions => [.. Directory.GetFiles(Kept, "*.sql").Select(file => int.Parse(Path.GetFileNameWithoutExtension(file)))];

    readonly string _folder = Directory.CreateTempSubdirectory("worlds").FullName;

    string World => Server.WorldIn(_folder);

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [MemberData(nameof(Versions))]
    public void DatabasesOfOlderVersionsOpenWithoutDataLoss(int version)
    {
        // Closed before the server below opens the same file.
        using (var before = Open(version))
        {
            var lost = FullWorld.LostIn(before).ToArray();
            Assert.True(lost.Length == 0, $"Players would lose this. A step in {nameof(WorldSteps)} keeps it:\n{string.Join('\n', lost)}");
        }
        using var running = new RunningServer(isGame: true, world: World);
        var server = running.Server;

        using var peer = Peer.SignedIn(running, running.SignIn(Key));
        Assert.Equal(16, peer.Enter().inResult);
        var rowan = server.World.Players.Single().Character;
        // These values come from the example files, so an example added later has to contain them
        // too.
        Assert.Equal(("Rowan", 500), (rowan.Name, rowan.Savings));
        Assert.Equal("Suli", server.Characters.Find(rowan.Friends[0])!.Name);
        Assert.Contains(server.Items.In((int)InventoryType.BAG, rowan), item => item is { Level: 4, Slots.Length: 1 });
        Assert.True(server.Get<Guilds>().All.Single().Has(rowan));
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, peer.Ask<MailGainItemResponse>(new MailGainItemRequest { group = MailGroup.GmPerson, id = 2 }).result);
    }

    [Fact]
    public void NewestExampleDatabaseContainsAllStoredFields()
    {
        using var today = new RunningServer();
        using var newest = Open(Versions.Max(row => row.Data));
        // Fill returns the fields for which the example had no value. If there are any, the test
        // fails but leaves behind a completed dump, and its message gives the command that stores
        // it under the current version number.
        var empty = FullWorld.Fill(newest, today.Server.Database);
        if (empty.Count == 0)
            return;
        var full = Path.Combine(AppContext.BaseDirectory, "full.sql");
        File.WriteAllText(full, FullWorld.Dump(newest));
        Assert.Fail($"""
            Nobody would see these get lost, since no kept world has them:
            {string.Join('\n', empty)}
            This keeps one that does:
            mv {full} tests/LocalServer.Tests/Store/Worlds/{newest.Find<long>("PRAGMA user_version")}.sql
            """);
    }

    [Fact]
    public void DatabaseUpgradeStepsRunOnceAndCompletely()
    {
        using var database = new Database(World);
        var characters = new CharacterStore(database);
        characters.Add(new() { Name = "Rowan" });
        characters.Add(new() { Name = "Suli" });
        // A record in an older form: the money under another name and the level as text. With
        // user_version 0 below, the steps start from the first one.
        database.Run("""UPDATE characters SET record = '{"Coins":5,"Level":"12"}' WHERE name = 'Rowan'""");
        // An unreadable record must not stop the steps for the others.
        database.Run("UPDATE characters SET record = 'Nobody can read this.' WHERE name = 'Suli'");
        database.Run("PRAGMA user_version = 0");
        Action<Database> rename = world => world.Change("characters", record => WorldSteps.Rename(record, "Coins", "Money"));
        Action<Database> retype = world => world.Change("characters", record => record["Level"] = int.Parse((string)record["Level"]!));
        Action<Database> fail = world =>
        {
            world.Run("DELETE FROM characters");
            throw new InvalidOperationException();
        };

        // If an upgrade step fails, all its changes are undone. Otherwise the backup made at the next start would contain a half-finished
        // step.
        Assert.Throws<InvalidOperationException>(() => WorldSteps.Take(database, [rename, fail]));
        // The first step had succeeded, yet it does not count either: the version stays 0 and both
        // steps are still to be done.
        Assert.Equal(0, database.Find<long>("PRAGMA user_version"));
        WorldSteps.Take(database, [rename, retype]);
        // Nothing may run this time. Retype would throw, because the level is a number by now and
        // cannot be cast to a string.
        WorldSteps.Take(database, [rename, retype]);
        var rowan = new CharacterStore(database).Find("Rowan")!;
        Assert.Equal((5, 12), (rowan.Money, rowan.Level));

        // The database has taken two steps but this list knows one, so it comes from a newer
        // program and is refused.
        Assert.Throws<NotSupportedException>(() => WorldSteps.Take(database, [rename]));
    }

    [Fact]
    public void DatabaseIsBackedUpBeforeUpgrade()
    {
        using var database = new Database(World);
        new CharacterStore(database).Add(new() { Name = "Rowan" });
        database.Run("PRAGMA user_version = 0");
        Action<Database> harm = world => world.Run("DELETE FROM characters");
        // The 2 matches the number of steps passed to Take below.
        var kept = Path.Combine(_folder, "world.before-2.db");

        // If the backup of the database cannot be created, the upgrade step is not executed.
        Directory.CreateDirectory(kept);
        Assert.ThrowsAny<SystemException>(() => WorldSteps.Take(database, [harm, harm]));
        Assert.True(new CharacterStore(database).Exists("Rowan"));
        Directory.Delete(kept);

        WorldSteps.Take(database, [harm, harm]);
        // Must leave the backup alone, otherwise the emptied database would replace the one worth
        // keeping.
        WorldSteps.Take(database, [harm, harm]);
        Assert.False(new CharacterStore(database).Exists("Rowan"));
        // A plain connection reads the file just as it was left. Without pooling the file is
        // released on disposal, so the folder can be deleted.
        using var before = new SqliteConnection($"Data Source={kept};Pooling=False");
        before.Open();
        using var command = before.CreateCommand();
        // One query checks two things: it finds the name only if the row is there and the version
        // is still the one from before the upgrade.
        command.CommandText = "SELECT name FROM characters, pragma_user_version WHERE user_version = 0";
        Assert.Equal("Rowan", command.ExecuteScalar());
    }

    /// <summary>
    /// Fills the world file from the script, sets its version and opens it a second time, so that
    /// the returned database was opened with that version already in place. The caller disposes it.
    /// </summary>
    Database Open(int version)
    {
        using (var before = new Database(World))
        {
            before.Run(File.ReadAllText(Path.Combine(Kept, $"{version}.sql")));
            before.Run($"PRAGMA user_version = {version}");
        }
        return new(World);
    }
}
