using System.Collections;
using System.Reflection;
using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>Random requests of all kinds cause no errors, and every change that they make is saved immediately.</summary>
public sealed class RandomPlayTests : ServerTest
{
    const BindingFlags Inside = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public;

    /// <summary>Fields that are saved with a short delay, such as a character's position and health.</summary>
    static readonly HashSet<string> Soon = ["Hp", "Sp", "Mount", "Field", "Channel", "Position", "Rotation", "Copy", "Before", "JobExp", "LastVisit", "BonusEnd", "MinutesPlayed", "League", "Boxes"];

    readonly List<Peer> _peers = [];
    readonly List<string> _faults = [];
    readonly Random _chance = new(1);
    readonly RandomPlay _play;
    int _thread;

    public RandomPlayTests() : base(isGame: true)
    {
        _play = new(_chance);
        Log.Written += Note;
    }

    public override void Dispose()
    {
        Log.Written -= Note;
        base.Dispose();
    }

    // Ignores errors of other threads, because other tests run at the same time. Also ignores commands with missing arguments, for which
    // the server only writes a log message.
    void Note(LogLine line)
    {
        if (Environment.CurrentManagedThreadId == _thread && line.Level == LogLevel.Error && !line.Text.Contains(nameof(FormatException), StringComparison.Ordinal))
            _faults.Add(line.Text);
    }

    [Fact]
    public void RandomRequestsCauseNoErrorsAndAreSavedImmediately()
    {
        const int requests = 4000;
        _thread = Environment.CurrentManagedThreadId;
        for (var i = 0; i < 5; i++)
        {
            var peer = Peer.SignedIn(running);
            peer.Enter(peer.Create("Rowan" + (char)('a' + i)), channel: 1);
            _peers.Add(peer);
            Endow(PlayerOf(peer)!);
        }
        LearnTables();
        var kinds = PacketRegistry.Requests.Values
            .Except([typeof(AuthRequest), typeof(CommandRequestPacket), typeof(CharaDelRequest)]).ToArray();
        var words = Server.Commands.Keys.ToArray();
        for (var i = 0; i < requests; i++)
        {
            var peer = _peers[_chance.Next(_peers.Count)];
            if (PlayerOf(peer) is not { } player)
            {
                _peers.Remove(peer);
                _peers.Add(Return(peer));
                continue;
            }
            Settle(player);
            var known = Differences().ToHashSet();
            var request = _chance.Next(5) == 0 ? new CommandRequestPacket(words[_chance.Next(words.Length)], _play.Arguments()) : _play.Make(kinds[_chance.Next(kinds.Length)]);
            Ask(peer, request);
            _faults.AddRange(Differences().Except(known).Select(difference => $"{request.GetType().Name}: {difference}"));
            if (i % 50 == 0)
                LetTimePass();
            if (i % 500 == 499)
                Crash();
        }
        Assert.Empty(_faults);
    }

    // Sends a request. Some requests are sent twice, and sometimes the connection breaks before the response arrives.
    void Ask(Peer peer, RequestPacket request)
    {
        try
        {
            for (var times = _chance.Next(4) == 0 ? 2 : 1; times > 0; times--)
                peer.Send(request);
        }
        catch (Exception e) when (e is not IOException)
        {
            // Skips random values that cannot be written as a message, because no client could send them.
            return;
        }
        var isCut = _chance.Next(50) == 0;
        if (isCut)
            peer.Dispose();
        for (var step = 0; step < 3; step++)
            Server.Step(0.001);
        if (isCut || PlayerOf(peer) is null)
            return;
        foreach (var reply in peer.TakeAll())
            _play.Hear(reply);
    }

    Peer Return(Peer peer)
    {
        peer.Dispose();
        peer.Renew();
        var again = Peer.SignedIn(running, peer.Account);
        again.Enter();
        return again;
    }

    void LetTimePass()
    {
        running.Now += TimeSpan.FromMinutes(_chance.Next(60));
        for (var step = 0; step < 40; step++)
            Server.Step(0.1);
    }

    void Crash()
    {
        var before = Books();
        running.Kill();
        Assert.Equal(before, Books());
    }

    void LearnTables()
    {
        foreach (var field in typeof(GlobalResources).GetFields(Inside))
        {
            var table = field.GetValue(Server.Tables);
            if (table?.GetType().GetProperty("values")?.GetValue(table) is IEnumerable rows && rows.Cast<object>().ToArray() is { Length: > 0 } all
                && all[0].GetType().GetFields(BindingFlags.Instance | BindingFlags.Public).FirstOrDefault(column => column.FieldType == typeof(int)) is { } key)
                _play.Know(field.Name.Replace("Data", "", StringComparison.Ordinal), [.. all.Select(row => (long)(int)key.GetValue(row)!).Distinct()]);
        }
    }

    Player? PlayerOf(Peer peer) => Server.World.Players.FirstOrDefault(player => player.Character.No == peer.Entry.inCharacterNumber);

    // Gives a character a few items of each kind, gold, coins and more.
    void Endow(Player player)
    {
        var character = player.Character;
        character.Level = 40;
        character.Money = 1_000_000;
        character.JobExp = 100_000;
        Server.Characters.Save(character);
        var all = Server.Tables.itemData.values.ToArray();
        for (var i = 0; i < 60; i++)
            player.Bag.Add(all[_chance.Next(all.Length)], _chance.Next(1, 4));
        Server.Get<Purse>().Give(Server.Accounts.Of(character), 10_000);
        player.Recalculate();
    }

    // Moves a player next to an NPC who offers some service.
    void Settle(Player player)
    {
        var people = Server.Tables.npcData.FindAll(player.Field.No).ToArray();
        if (people.Length > 0)
            player.Warp(people[_chance.Next(people.Length)].position);
        player.Heal(player.MaxHp);
        _play.Own = [.. Enum.GetValues<InventoryType>().SelectMany(place => Server.Items.In((int)place, player.Character)).Select(item => item.Uid), 0];
    }

    string Books() => Server.Database.Find<string>("SELECT group_concat(record, '|') FROM characters") + Server.Database.Find<long>("SELECT SUM(record->>'Count') FROM items");

    /// <summary>
    /// Returns the differences between the objects in memory and the stored data. These changes would be lost if the server crashed.
    /// </summary>
    IEnumerable<string> Differences()
    {
        foreach (var character in _peers.Select(PlayerOf).OfType<Player>().Select(player => player.Character))
        {
            foreach (var difference in Compare("characters", character.No, Record.Write(character)))
                yield return difference;
            var account = Server.Accounts.Of(character);
            foreach (var difference in Compare("accounts", account.No, Record.Write(account)))
                yield return difference;
        }
        foreach (var feature in ((IDictionary)typeof(Server).GetField("_features", Inside)!.GetValue(Server)!).Values.Cast<Feature>())
        {
            for (var type = feature.GetType(); type != typeof(Feature) && type is not null; type = type.BaseType)
            {
                foreach (var records in type.GetFields(Inside).Where(field => field.FieldType is { IsGenericType: true } kind && kind.GetGenericTypeDefinition() == typeof(NumberedRecords<>))
                    .Select(field => field.GetValue(feature)!))
                {
                    var table = (string)records.GetType().GetFields(Inside).First(field => field.FieldType == typeof(string)).GetValue(records)!;
                    var write = typeof(Record).GetMethod(nameof(Record.Write))!.MakeGenericMethod(records.GetType().GetGenericArguments()[0]);
                    foreach (var record in ((IEnumerable)records.GetType().GetProperty("All")!.GetValue(records)!).Cast<NumberedRecord>().ToArray())
                    {
                        foreach (var difference in Compare(table, record.No, (string)write.Invoke(null, [record])!))
                            yield return difference;
                    }
                }
            }
        }
    }

    IEnumerable<string> Compare(string table, long no, string now)
    {
        var stored = Server.Database.Find<string>($"SELECT record FROM {table} WHERE no = $1", no);
        if (stored == now)
            yield break;
        if (stored is null)
        {
            yield return $"{table} is not stored";
            yield break;
        }
        var kept = JsonNode.Parse(stored)!.AsObject();
        foreach (var (key, value) in JsonNode.Parse(now)!.AsObject())
        {
            if (!Soon.Contains(key) && !JsonNode.DeepEquals(value, kept[key]))
                yield return $"{table} {key} is {kept[key]?.ToJsonString().Length} not {value?.ToJsonString().Length}";
        }
    }
}
