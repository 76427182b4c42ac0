using Microsoft.Data.Sqlite;

namespace LocalServer;

/// <summary>
/// A copy of the world from its last good start. If the world is damaged, it is set aside, and the game goes on from the copy.
/// </summary>
public static class WorldCopy
{
    const int Corrupt = 11, NoDatabase = 26;

    /// <summary>
    /// Restores the copy if the world cannot be read, is missing, or has lost all characters. Returns a message for the player in that
    /// case. A folder that never had a world is simply new.
    /// </summary>
    /// <exception cref="IOException">The world is damaged, and there is no good copy.</exception>
    public static string? Mend(string folder)
    {
        var world = Server.WorldIn(folder);
        var copy = CopyIn(folder);
        var isNew = !HasContent(world) && !File.Exists(copy);
        if (isNew || CharactersIn(world) is { } characters && (characters > 0 || CharactersIn(copy) is null or 0))
            return null;
        if (CharactersIn(copy) is null)
            throw new IOException($"The world in {folder} is damaged, and there is no good copy of it. Move this folder elsewhere to begin a new one.");
        var begun = world + ".new";
        try
        {
            // The copy has to be complete before the damaged world is moved, since the disk may be full.
            File.Copy(copy, begun, overwrite: true);
            var aside = SetAside(folder, world);
            File.Move(begun, world);
            return $"Your world was damaged. It goes on as it was on {File.GetLastWriteTime(copy):d MMMM, HH:mm}."
                + (File.Exists(aside) ? $" What was damaged is kept in {aside}." : "");
        }
        finally
        {
            File.Delete(begun);
        }
    }

    /// <summary>Replaces the copy by the current state. If there is no room for it, the former one stays.</summary>
    public static void Take(Server server, string folder)
    {
        var copy = CopyIn(folder);
        try
        {
            server.Database.CopyTo(copy);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or SqliteException)
        {
            Log.Warning("server", $"The world could not be copied to {copy}: {e.Message}");
        }
    }

    static string CopyIn(string folder) => Path.Combine(folder, "world.copy.db");

    static bool HasContent(string path) => new FileInfo(path) is { Exists: true, Length: > 0 };

    // Folders that were set aside earlier are never replaced, since they may contain all that is left of a player's world.
    static string SetAside(string folder, string world)
    {
        var number = 1;
        while (Directory.EnumerateFiles(folder, $"world.damaged.{number}.db*").Any())
            number++;
        var aside = Path.Combine(folder, $"world.damaged.{number}.db");
        foreach (var end in (string[])["", "-wal", "-shm"])
        {
            if (File.Exists(world + end))
                File.Move(world + end, aside + end);
        }
        return aside;
    }

    /// <summary>Number of characters in a world, deleted ones included; null if the file is no world, or damaged.</summary>
    static long? CharactersIn(string path)
    {
        // An empty file is checked first: the database would treat it as a new world, and delete changes that are still waiting in the file
        // beside it.
        if (!HasContent(path))
            return null;
        try
        {
            using var connection = new SqliteConnection($"Data Source={path};Pooling=False");
            connection.Open();
            if (Ask("PRAGMA quick_check(1)") is not "ok")
                return null;
            return Ask("SELECT 1 FROM sqlite_master WHERE name = 'characters'") is null ? 0 : (long)Ask("SELECT COUNT(*) FROM characters")!;

            object? Ask(string sql)
            {
                using var command = connection.CreateCommand();
                command.CommandText = sql;
                return command.ExecuteScalar();
            }
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NoDatabase)
        {
            return null;
        }
    }
}
