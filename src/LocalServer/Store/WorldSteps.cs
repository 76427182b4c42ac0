using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>
/// Brings a world that was kept by an earlier server into the shape of today. A new field needs no step. One that gets another name or type does:
/// without it, what players have there is lost.
/// </summary>
public static class WorldSteps
{
    // The first step leads from version 0 to 1. Worlds have gone through all of them: add new ones at the end, and change none.
    static readonly Action<Database>[] All = [SetLettersApart, SetTownApart, NameWriters, LetDeletedGo];

    /// <exception cref="NotSupportedException">A later server has kept this world, and this one would spoil it.</exception>
    public static void Take(Database database) => Take(database, All);

    public static void Take(Database database, Action<Database>[] steps)
    {
        var version = database.Find<long>("PRAGMA user_version");
        if (version > steps.Length)
            throw new NotSupportedException("Your world was last played with a newer version of the game. Update the game to go on there.");
        // A world that begins is as of today.
        if (database.Find<long>("SELECT COUNT(*) FROM sqlite_master") == 0)
        {
            version = steps.Length;
            database.Run($"PRAGMA user_version = {version}");
        }
        // A step may harm what it does not stop at, and players may want the game of before again.
        if (version == steps.Length)
            return;
        database.CopyTo(Path.ChangeExtension(database.Path, $"before-{steps.Length}.db"));
        // All of them or none: the next start would take a copy of what is half through in its place.
        database.Transact(() =>
        {
            foreach (var step in steps[(int)version..])
                step(database);
            database.Run($"PRAGMA user_version = {steps.Length}");
        });
    }

    // What lay in a letter belonged to 0, with the number of the letter as its place.
    static void SetLettersApart(Database world)
    {
        // A server that was stopped at its very first start left a world without them.
        if (!world.Has("items"))
            return;
        world.Run("ALTER TABLE items ADD COLUMN letter INTEGER NOT NULL DEFAULT 0");
        world.Run("UPDATE items SET letter = place, place = 0 WHERE owner = 0");
    }

    // What the town offers had the owner of the first guild's things.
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

    // Entries on the boards of guilds knew their writers by number only.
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

    // Whoever was gone kept his place in guilds, parties and rankings. The server lets deleted characters go when it begins.
    static void LetDeletedGo(Database world)
    {
        if (world.Has("characters"))
            world.Run($"UPDATE characters SET deleted = {CharacterStore.DeletedButSomewhere} WHERE deleted = 1");
        if (world.Has("board_scores") && world.Has("guilds"))
            world.Run("DELETE FROM board_scores WHERE (board LIKE 'guild ranking %' OR board = 'gvg points') AND owner NOT IN (SELECT no FROM guilds)");
    }

    /// <summary>Lets a field of a record keep its value under another name.</summary>
    public static void Rename(JsonObject record, string before, string after)
    {
        if (record.TryGetPropertyValue(before, out var value))
        {
            record.Remove(before);
            record[after] = value;
        }
    }
}
