using System.Text.Json.Nodes;

namespace LocalServer;

public sealed class WorldStepsTests : IDisposable
{
    const string Key = "Rowan has played for a long time.";

    static readonly Dictionary<string, Func<string, string>> Kinds = new()
    {
        ["accounts"] = Again<Account>,
        ["characters"] = Again<Character>,
        ["items"] = Again<Item>,
        ["pets"] = Again<Pet>,
        ["letters"] = Again<Letter>,
        ["parties"] = Again<Party>,
        ["guilds"] = Again<Guild>,
        ["guild_questions"] = Again<GuildQuestion>,
        ["guild_applications"] = Again<GuildApplication>,
        ["chat_groups"] = Again<ChatGroup>,
        ["contest_entries"] = Again<ContestEntry>,
        ["shortcuts"] = Again<PacketShortcut.GroupInfo>,
    };

    readonly string _folder = Directory.CreateTempSubdirectory("worlds").FullName;

    string World => Server.WorldIn(_folder);

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData(0)]
    public void AWorldOfBeforeOpensWithEverythingInIt(int version)
    {
        using (var before = new Database(World))
        {
            before.Run(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, $"Store/Worlds/{version}.sql")));
            before.Run($"PRAGMA user_version = {version}");
        }
        using var running = new RunningServer(isGame: true, world: World);
        var server = running.Server;
        var lost = Kinds.SelectMany(kind => server.Database.List($"SELECT record FROM {kind.Key}", row => row.GetString(0))
            .SelectMany(record => Lost(kind.Key, JsonNode.Parse(record), JsonNode.Parse(kind.Value(record))))).Distinct().ToArray();
        Assert.True(lost.Length == 0, $"Players would lose this. A step in {nameof(WorldSteps)} keeps it:\n{string.Join('\n', lost)}");

        using var peer = Peer.SignedIn(running, running.SignIn(Key));
        Assert.Equal(16, peer.Enter().inResult);
        var rowan = server.World.Players.Single().Character;
        Assert.Equal(("Rowan", 500), (rowan.Name, rowan.Savings));
        Assert.Equal("Suli", server.Characters.Find(rowan.Friends[0])!.Name);
        Assert.Contains(server.Items.In((int)InventoryType.BAG, rowan), item => item is { Level: 4, Slots.Length: 1 });
        Assert.True(server.Get<Guilds>().All.Single().Has(rowan));
    }

    [Fact]
    public void EachStepIsTakenOnceAndWhole()
    {
        using var database = new Database(World);
        var characters = new CharacterStore(database);
        characters.Add(new() { Name = "Rowan" });
        characters.Add(new() { Name = "Suli" });
        database.Run("""UPDATE characters SET record = '{"Coins":5,"Level":"12"}' WHERE name = 'Rowan'""");
        database.Run("UPDATE characters SET record = 'Nobody can read this.' WHERE name = 'Suli'");
        database.Run("PRAGMA user_version = 0");
        Action<Database> rename = world => world.Change("characters", record => WorldSteps.Rename(record, "Coins", "Money"));
        Action<Database> retype = world => world.Change("characters", record => record["Level"] = int.Parse((string)record["Level"]!));
        Action<Database> fail = world =>
        {
            world.Run("DELETE FROM characters");
            throw new InvalidOperationException();
        };

        Assert.Throws<InvalidOperationException>(() => WorldSteps.Take(database, [rename, fail]));
        WorldSteps.Take(database, [rename, retype]);
        WorldSteps.Take(database, [rename, retype]);
        var rowan = new CharacterStore(database).Find("Rowan")!;
        Assert.Equal((5, 12), (rowan.Money, rowan.Level));

        Assert.Throws<InvalidDataException>(() => WorldSteps.Take(database, [rename]));
    }

    static string Again<T>(string record) => Record.Write(Record.Read<T>(record));

    /// <summary>What a record had and has no more once it was read and written; whatever is new in it does not matter.</summary>
    static IEnumerable<string> Lost(string path, JsonNode? before, JsonNode? after) => (before, after) switch
    {
        (JsonObject old, JsonObject now) => old.SelectMany(field =>
            now.TryGetPropertyValue(field.Key, out var value) ? Lost($"{path}.{field.Key}", field.Value, value) : [$"{path}.{field.Key}"]),
        (JsonArray old, JsonArray now) when old.Count == now.Count => old.Zip(now).SelectMany(pair => Lost(path, pair.First, pair.Second)),
        _ => JsonNode.DeepEquals(before, after) ? [] : [path],
    };
}
