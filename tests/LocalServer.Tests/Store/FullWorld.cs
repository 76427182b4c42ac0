using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;

namespace LocalServer;

/// <summary>
/// A database in which every table and every field of a record has a value. With it, tests notice when a change of the server would lose
/// stored data.
/// </summary>
static class FullWorld
{
    /// <summary>Text for all empty fields. It is hexadecimal, so that it can also be read as a key.</summary>
    const string Words = "C0FFEE";

    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true, IgnoreReadOnlyProperties = true, TypeInfoResolver = new DefaultJsonTypeInfoResolver(), Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>For each table, the class of the objects that are stored in its column "record".</summary>
    static readonly Dictionary<string, Type> Records = new()
    {
        ["accounts"] = typeof(Account),
        ["alliances"] = typeof(Alliance),
        ["battle_teams"] = typeof(BattleTeam),
        ["characters"] = typeof(Character),
        ["chat_groups"] = typeof(ChatGroup),
        ["contest_entries"] = typeof(ContestEntry),
        ["days_run"] = typeof(DayRun),
        ["defence_teams"] = typeof(BattleTeam),
        ["forts"] = typeof(Fort),
        ["guild_applications"] = typeof(GuildApplication),
        ["guild_questions"] = typeof(GuildQuestion),
        ["guilds"] = typeof(Guild),
        ["items"] = typeof(Item),
        ["letters"] = typeof(Letter),
        ["market_offers"] = typeof(Offer),
        ["parties"] = typeof(Party),
        ["pets"] = typeof(Pet),
        ["shortcuts"] = typeof(PacketShortcut.GroupInfo),
        ["store_purchases"] = typeof(StorePurchase),
        ["tournament_applications"] = typeof(TournamentApplication),
        ["tournament_brackets"] = typeof(TournamentBracket),
        ["tournament_teams"] = typeof(TournamentTeam),
    };

    /// <summary>
    /// Fills all empty tables and fields, and returns their names. Existing values stay, even those that the server no longer reads.
    /// </summary>
    /// <param name="world">Database to fill.</param>
    /// <param name="today">New database with the current table structure.</param>
    public static List<string> Fill(Database world, Database today)
    {
        var empty = new List<string>();
        foreach (var (table, sql) in today.List("SELECT name, sql FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite_%' ORDER BY name",
            row => (row.GetString(0), row.GetString(1))))
        {
            var columns = ColumnsOf(today, table);
            var known = ColumnsOf(world, table);
            if (known.Count == 0)
                world.Run(sql);
            else
                Assert.True(columns.TrueForAll(known.Contains), $"Worlds of before have no {string.Join(", ", columns.Except(known))} in {table}. A step in {nameof(WorldSteps)} adds it.");
            if (world.Find<long>($"SELECT COUNT(*) FROM {table}") == 0)
            {
                empty.Add(table);
                world.Run($"INSERT INTO {table} VALUES ({string.Join(", ", columns.Select(column => column.name == "record" ? "'{}'" : column.type == "TEXT" ? $"'{Words}'" : "1"))})");
            }
            if (!columns.Exists(column => column.name == "record"))
                continue;
            Assert.True(Records.ContainsKey(table), $"{nameof(FullWorld)} does not know what the records of {table} are.");
            var record = world.Find<string>($"SELECT record FROM {table} ORDER BY {columns[0].name} DESC LIMIT 1")!;
            world.Run($"UPDATE {table} SET record = $2 WHERE record = $1", record, Fill(Records[table], JsonNode.Parse(record), table, empty).ToJsonString(Options));
        }
        return empty;
    }

    /// <summary>
    /// Returns the paths of stored values that the current server would lose when it reads the records and writes them again.
    /// </summary>
    public static IEnumerable<string> LostIn(Database world) => Records.Where(kind => ColumnsOf(world, kind.Key).Count > 0)
        .SelectMany(kind => world.List($"SELECT record FROM {kind.Key}", row => row.GetString(0)).SelectMany(record =>
            Lost(kind.Key, JsonNode.Parse(record), JsonSerializer.SerializeToNode(JsonSerializer.Deserialize(record, kind.Value, Record.Options), kind.Value, Record.Options))))
        .Distinct();

    /// <summary>Returns the SQL commands that create an identical database.</summary>
    public static string Dump(Database world)
    {
        var text = new StringBuilder("BEGIN TRANSACTION;\n");
        foreach (var (name, sql, isTable) in world.List(
            "SELECT name, sql, type = 'table' FROM sqlite_master WHERE sql IS NOT NULL AND name NOT LIKE 'sqlite_%' ORDER BY type DESC, name",
            row => (row.GetString(0), row.GetString(1), row.GetBoolean(2))))
        {
            text.Append(sql).Append(";\n");
            if (!isTable)
                continue;
            var columns = ColumnsOf(world, name);
            var values = string.Join(" || ',' || ", columns.Select(column => $"quote({column.name})"));
            foreach (var row in world.List($"SELECT {values} FROM {name} ORDER BY {columns[0].name}", row => row.GetString(0)))
                text.Append("INSERT INTO ").Append(name).Append(" VALUES(").Append(row).Append(");\n");
        }
        return text.Append("COMMIT;\n").ToString();
    }

    static List<(string name, string type)> ColumnsOf(Database world, string table) =>
        world.List("SELECT name, type FROM pragma_table_info($1)", row => (row.GetString(0), row.GetString(1)), table);

    static JsonNode Fill(Type type, JsonNode? value, string path, List<string> empty)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        var info = Options.GetTypeInfo(type);
        switch (info.Kind)
        {
            case JsonTypeInfoKind.Object:
                var record = value as JsonObject ?? [];
                foreach (var field in info.Properties.Where(field => field.Set is not null))
                    FillField(record, field.Name, field.PropertyType, $"{path}.{field.Name}");
                return record;
            case JsonTypeInfoKind.Dictionary:
                var entries = value as JsonObject ?? [];
                string[] keys = info.KeyType!.IsEnum ? NamesOf(info.KeyType) : entries.Count == 0 ? ["1"] : [entries.First().Key];
                foreach (var key in keys)
                    FillField(entries, key, info.ElementType!, $"{path}[{key}]");
                return entries;
            case JsonTypeInfoKind.Enumerable:
                var list = value as JsonArray ?? [];
                var first = Fill(info.ElementType!, list.Count == 0 ? null : list[0]?.DeepClone(), path, empty);
                if (list.Count == 0)
                    list.Add(first);
                else
                    list[0] = first;
                return list;
        }
        var usual = type == typeof(string) || type == typeof(byte[]) ? "" : JsonSerializer.SerializeToNode(Activator.CreateInstance(type), type, Options);
        if (value is not null && !JsonNode.DeepEquals(value, usual))
            return value;
        empty.Add(path);
        return type == typeof(string) ? Words : type == typeof(byte[]) ? "AAAA" : type == typeof(bool) ? true : type == typeof(DateTimeOffset) ? "2027-01-01T12:00:00+00:00"
            : type == typeof(DateTime) ? "2027-01-01T12:00:00" : type == typeof(DateOnly) ? "2027-01-01" : 1;

        void FillField(JsonObject owner, string name, Type kind, string place) => owner[name] = Fill(kind, owner[name]?.DeepClone(), place, empty);
    }

    /// <summary>
    /// Returns the names of an enum's members. Enum keys are stored by name; if two members have the same value, either name may be stored.
    /// </summary>
    static string[] NamesOf(Type kind) => [.. Enum.GetNames(kind).GroupBy(name => Enum.Parse(kind, name)).Where(names => names.Count() == 1).Select(names => names.Key.ToString()!)];

    /// <summary>
    /// Returns the paths of values that are missing after a record was read and written again. Additional values do not matter.
    /// </summary>
    static IEnumerable<string> Lost(string path, JsonNode? before, JsonNode? after) => (before, after) switch
    {
        (JsonObject old, JsonObject now) => old.SelectMany(field =>
            now.TryGetPropertyValue(field.Key, out var value) ? Lost($"{path}.{field.Key}", field.Value, value) : [$"{path}.{field.Key}"]),
        (JsonArray old, JsonArray now) when old.Count == now.Count => old.Zip(now).SelectMany(pair => Lost(path, pair.First, pair.Second)),
        _ => JsonNode.DeepEquals(before, after) ? [] : [path],
    };
}
