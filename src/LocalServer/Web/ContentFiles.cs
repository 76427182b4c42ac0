namespace LocalServer;

/// <summary>The built content, as the client downloads it.</summary>
public sealed class ContentFiles(string folder)
{
    /// <summary>Where the setting files say that the content lies.</summary>
    public const string Path = "game_resourses_pub/";

    readonly string root = System.IO.Path.GetFullPath(folder) + System.IO.Path.DirectorySeparatorChar;

    /// <summary>The file behind the path of a request; none when there is no such file in the content.</summary>
    public string? Find(string path)
    {
        if (!path.StartsWith(Path, StringComparison.Ordinal))
            return null;
        var file = System.IO.Path.GetFullPath(path[Path.Length..], root);
        return file.StartsWith(root, StringComparison.Ordinal) && file != root + TableArchive.Name && File.Exists(file) ? file : null;
    }
}
