using Microsoft.Data.Sqlite;

namespace LocalServer;

/// <summary>
/// Backup of the server's database, made when the server has started, and each day while it runs. If the database is damaged at the next
/// start, it is moved aside, and the game continues from the backup.
/// </summary>
public static class WorldCopy
{
    const int Corrupt = 11, NoDatabase = 26;

    /// <summary>
    /// Restores the backup if the database cannot be read, is missing, or has lost all characters. In that case, returns a message for the
    /// player. A folder that never had a database counts as new.
    /// </summary>
    /// <exception cref="IOException">The database is damaged, and there is no valid backup.</exception>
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
            // The backup is copied completely before the damaged database is moved, because the disk may be full.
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

    /// <summary>
    /// Replaces the backup by the current state. If there is no room for it, or the database is damaged, the former backup is kept.
    /// </summary>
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

    /// <summary>Whether a database reports that its file is damaged, or not a database.</summary>
    public static bool IsDamage(SqliteException e) => e.SqliteErrorCode is Corrupt or NoDatabase;

    static string CopyIn(string folder) => Path.Combine(folder, "world.copy.db");

    static bool HasContent(string path) => new FileInfo(path) is { Exists: true, Length: > 0 };

    // Folders that were moved aside earlier are never replaced, because they may contain all that is left of a player's data.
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

    /// <summary>
    /// Number of characters in a database file, deleted ones included; null if the file is damaged or not such a database.
    /// </summary>
    static long? CharactersIn(string path)
    {
        // Rejects an empty file before opening it. The database would treat it as new, and delete changes that are still waiting in the log
        // file beside it.
        if (!HasContent(path))
            return null;
        try
        {
            using var connection = Database.ConnectionTo(path);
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
        catch (SqliteException e) when (IsDamage(e))
        {
            return null;
        }
    }
}
