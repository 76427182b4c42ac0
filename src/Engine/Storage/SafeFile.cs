namespace Engine;

/// <summary>Writes files in such a way that, after a crash, a file has either its old or its new content, never a part of it.</summary>
public static class SafeFile
{
    /// <summary>Replaces the file's content. A private file can only be read by the current user.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content, bool isPrivate = false)
    {
        var beside = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        // On Windows, other users have no access to the user's folders anyway.
        if (isPrivate && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var file = new FileStream(beside, options))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        File.Move(beside, path, overwrite: true);
    }
}
