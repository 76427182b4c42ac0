namespace Engine;

/// <summary>Writes files in such a way that, after a crash, a file has either its old or its new content, never a part of it.</summary>
public static class SafeFile
{
    /// <summary>Number of attempts to replace a file, and the milliseconds between them.</summary>
    const int Attempts = 10, Pause = 10;

    static readonly TimeSpan LongestWrite = TimeSpan.FromHours(1);

    /// <summary>Replaces the file's content. A private file can only be read by the current user.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content, bool isPrivate = false)
    {
        // Two games can write the same file at the same time, so each begins a file of its own.
        var begun = $"{path}.{Path.GetRandomFileName()}.new";
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        // On Windows, other users have no access to the user's folders anyway.
        if (isPrivate && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            using (var file = new FileStream(begun, options))
            {
                file.Write(content);
                file.Flush(flushToDisk: true);
            }
            Replace(path, begun);
        }
        finally
        {
            File.Delete(begun);
        }
        DeleteLeftovers(path);
    }

    // On Windows, a file cannot be replaced in the moment in which another program reads or replaces it.
    static void Replace(string path, string begun)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                File.Move(begun, path, overwrite: true);
                return;
            }
            catch (Exception e) when (OperatingSystem.IsWindows() && attempt < Attempts && e is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(Pause);
            }
        }
    }

    // Deletes what games have left that crashed while they wrote this file.
    static void DeleteLeftovers(string path)
    {
        try
        {
            foreach (var begun in Directory.GetFiles(Path.GetDirectoryName(path)!, Path.GetFileName(path) + ".*new"))
            {
                if (DateTime.UtcNow - File.GetLastWriteTimeUtc(begun) > LongestWrite)
                    File.Delete(begun);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The next write tries again.
        }
    }
}
