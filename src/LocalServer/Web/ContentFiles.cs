namespace LocalServer;

/// <summary>The built content, as the client downloads it.</summary>
public sealed class ContentFiles(string folder)
{
    /// <summary>Where the setting files say that the content lies.</summary>
    public const string Path = "game_resourses_pub/";

    // Clients look for the shop's pictures in a folder of their language; they are the same for all.
    const string ShopPictures = "web_res/new_acshop", Pictures = "win1/new_acshop";

    readonly string _root = System.IO.Path.GetFullPath(folder) + System.IO.Path.DirectorySeparatorChar;

    /// <summary>Where the content is sought: beside the program, as players get it, or where it was built.</summary>
    public static string UsualFolder =>
        System.IO.Path.Combine(AppContext.BaseDirectory, "content") is var beside && Directory.Exists(beside) ? beside : System.IO.Path.GetFullPath("artifacts/content");

    /// <summary>Another text as soon as the shop has other pictures.</summary>
    public string ShopPicturesRevision { get; } = MarkOf(System.IO.Path.Combine(folder, Pictures));

    /// <summary>The file behind the path of a request; none when there is no such file in the content.</summary>
    public string? Find(string path)
    {
        if (!path.StartsWith(Path, StringComparison.Ordinal))
            return null;
        path = path[Path.Length..];
        if (path.StartsWith(ShopPictures, StringComparison.Ordinal) && path.IndexOf('/', ShopPictures.Length) is > 0 and var end)
            path = Pictures + path[end..];
        var file = System.IO.Path.GetFullPath(path, _root);
        return file.StartsWith(_root, StringComparison.Ordinal) && file != _root + TableArchive.Name && File.Exists(file) ? file : null;
    }

    static string MarkOf(string pictures) => !Directory.Exists(pictures) ? "" : CommonUtilBase.GetMd5String(string.Join(' ',
        new DirectoryInfo(pictures).EnumerateFiles("*", SearchOption.AllDirectories).Select(file => $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}").Order()));
}
