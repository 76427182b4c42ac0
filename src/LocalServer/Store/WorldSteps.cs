using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>
/// Brings a world that was kept by an earlier server into the shape of today. A new field needs no step. One that gets another name or type does:
/// without it, what players have there is lost.
/// </summary>
public static class WorldSteps
{
    // The first step leads from version 0 to 1. Worlds have gone through all of them: add new ones at the end, and change none.
    static readonly Action<Database>[] All = [SetLettersApart];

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
        if (version < steps.Length)
            database.CopyTo(Path.ChangeExtension(database.Path, $"before-{steps.Length}.db"));
        for (; version < steps.Length; version++)
        {
            database.Transact(() =>
            {
                steps[version](database);
                database.Run($"PRAGMA user_version = {version + 1}");
            });
        }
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
