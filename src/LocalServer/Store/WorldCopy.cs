using Microsoft.Data.Sqlite;

namespace LocalServer;

/// <summary>A copy of the world from its last good start. A damaged world is set aside, and goes on from there.</summary>
public static class WorldCopy
{
    const int Corrupt = 11, NoDatabase = 26;

    /// <summary>
    /// Goes back to the copy if the world cannot be read, is gone, or has lost everybody; the answer tells the player so.
    /// Only where there never was a world none is missed.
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
            // All of it must have found room before the old one moves.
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

    /// <summary>Takes the copy anew. Without room for it the old one stays.</summary>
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

    // A folder that was set aside before may be all that is left of somebody's world, so nothing takes its place.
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

    /// <summary>How many characters a world has, with the deleted ones; none if it is no world, or damaged.</summary>
    static long? CharactersIn(string path)
    {
        // The database would take an empty file for a new world, and throw away what still waits beside it.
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
