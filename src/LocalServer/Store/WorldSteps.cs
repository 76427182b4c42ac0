using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>
/// Converts databases of older servers to the current format. New C# fields need no conversion step, but fields with a new name or type do:
/// their stored values would be lost otherwise.
/// </summary>
public static class WorldSteps
{
    // The first step converts version 0 to version 1. Existing databases have already gone through all steps, so new steps must be added at
    // the end, and old ones never changed.
    static readonly Action<Database>[] All = [SetLettersApart, SetTownApart, NameWriters, LetDeletedGo];

    /// <exception cref="NotSupportedException">The database was stored by a newer server, and this one would damage it.</exception>
    public static void Take(Database database) => Take(database, All);

    public static void Take(Database database, Action<Database>[] steps)
    {
        var version = database.Find<long>("PRAGMA user_version");
        if (version > steps.Length)
            throw new NotSupportedException("Your world was last played with a newer version of the game. Update the game to go on there.");
        // A new database already has the current format.
        if (database.Find<long>("SELECT COUNT(*) FROM sqlite_master") == 0)
        {
            version = steps.Length;
            database.Run($"PRAGMA user_version = {version}");
        }
        // Copies the old database before converting it, because an error in a step may be noticed only later, and players may want to
        // return to the former version.
        if (version == steps.Length)
            return;
        database.CopyTo(Path.ChangeExtension(database.Path, $"before-{steps.Length}.db"));
        // All steps are one transaction. Otherwise a half-converted database could replace the good backup at the next start.
        database.Transact(() =>
        {
            foreach (var step in steps[(int)version..])
                step(database);
            database.Run($"PRAGMA user_version = {steps.Length}");
        });
    }

    // Before this step, items in letters had the owner 0, and the ID of the letter was stored as their inventory.
    static void SetLettersApart(Database world)
    {
        // If the server was stopped during its very first start, the database has no tables yet.
        if (!world.Has("items"))
            return;
        world.Run("ALTER TABLE items ADD COLUMN letter INTEGER NOT NULL DEFAULT 0");
        world.Run("UPDATE items SET letter = place, place = 0 WHERE owner = 0");
    }

    // Before this step, items offered by the town had the same owner ID as those of the first guild.
    static void SetTownApart(Database world)
    {
        if (world.Has("items"))
            world.Run("UPDATE items SET owner = $1 WHERE owner = -1 AND place = $2", Market.Town, (int)InventoryType.AUCTION);
        world.Change("market_offers", offer =>
        {
            if ((int?)offer["Seller"] == -1)
                offer["Seller"] = Market.Town;
        });
    }

    // Before this step, entries on guild message boards contained only the IDs of their writers. This step adds the names.
    static void NameWriters(Database world)
    {
        if (!world.Has("characters"))
            return;
        var names = world.List("SELECT no, name FROM characters", row => (no: row.GetInt32(0), name: row.GetString(1))).ToDictionary(row => row.no, row => row.name);
        world.Change("guilds", guild =>
        {
            foreach (var entry in guild["Board"]?.AsArray() ?? [])
                entry!["Name"] = names.GetValueOrDefault((int)entry["Writer"]!, "");
        });
    }

    // Before this step, deleted characters stayed in guilds, parties and rankings. They are marked here, and the server removes them when
    // it starts.
    static void LetDeletedGo(Database world)
    {
        if (world.Has("characters"))
            world.Run($"UPDATE characters SET deleted = {CharacterStore.DeletedButSomewhere} WHERE deleted = 1");
        if (world.Has("board_scores") && world.Has("guilds"))
            world.Run("DELETE FROM board_scores WHERE (board LIKE 'guild ranking %' OR board = 'gvg points') AND owner NOT IN (SELECT no FROM guilds)");
    }

    /// <summary>Renames a field of a stored record and keeps its value.</summary>
    public static void Rename(JsonObject record, string before, string after)
    {
        if (record.TryGetPropertyValue(before, out var value))
        {
            record.Remove(before);
            record[after] = value;
        }
    }
}
