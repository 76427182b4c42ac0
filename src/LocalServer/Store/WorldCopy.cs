using Microsoft.Data.Sqlite;

namespace LocalServer;

/// <summary>A copy of the world from its last good start. A damaged world is set aside, and goes on from there.</summary>
public static class WorldCopy
{
    const int Corrupt = 11, NoDatabase = 26;

    /// <summary>Goes back to the copy if the world cannot be read; the answer tells the player so.</summary>
    /// <exception cref="InvalidDataException">The world is damaged, and there is no copy.</exception>
    public static string? Mend(string folder)
    {
        var (world, copy) = (Server.WorldIn(folder), CopyIn(folder));
        if (!File.Exists(world) || IsSound(world))
            return null;
        if (!File.Exists(copy) || !IsSound(copy))
            throw new InvalidDataException($"The world in {world} is damaged, and there is no copy of it. Move it elsewhere to begin a new one.");
        var aside = Path.Combine(folder, "world.damaged.db");
        foreach (var end in (string[])["", "-wal", "-shm"])
        {
            if (File.Exists(world + end))
                File.Move(world + end, aside + end, overwrite: true);
            else
                File.Delete(aside + end);
        }
        File.Copy(copy, world);
        return $"Your world was damaged. It goes on as it was on {File.GetLastWriteTime(copy):d MMMM, HH:mm}; what was damaged is kept in {aside}.";
    }

    /// <summary>Takes the copy anew. Without room for it the old one stays.</summary>
    public static void Take(Server server, string folder)
    {
        var (copy, begun) = (CopyIn(folder), CopyIn(folder) + ".new");
        try
        {
            File.Delete(begun);
            server.Database.CopyTo(begun);
            File.Move(begun, copy, overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or SqliteException)
        {
            Log.Warning("server", $"The world could not be copied to {copy}: {e.Message}");
            File.Delete(begun);
        }
    }

    static string CopyIn(string folder) => Path.Combine(folder, "world.copy.db");

    static bool IsSound(string path)
    {
        try
        {
            using var connection = new SqliteConnection($"Data Source={path};Pooling=False");
            connection.Open();
            using var check = connection.CreateCommand();
            check.CommandText = "PRAGMA quick_check(1)";
            return check.ExecuteScalar() is "ok";
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NoDatabase)
        {
            return false;
        }
    }
}
