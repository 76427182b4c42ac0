namespace LocalServer;

/// <summary>The built game content, which clients download.</summary>
public sealed class ContentFiles(string folder)
{
    /// <summary>Path of the content in web addresses, as written in the clients' setting files.</summary>
    public const string Path = "game_resourses_pub/";

    // Clients look for the shop's pictures in a folder for their language, but the pictures are the same for all.
    const string ShopPictures = "web_res/new_acshop", Pictures = "win1/new_acshop";

    readonly string _root = System.IO.Path.GetFullPath(folder) + System.IO.Path.DirectorySeparatorChar;

    /// <summary>
    /// Default folder of the content: beside the program in a released game, otherwise where the sources above the program were built, so that
    /// the game also starts from an editor.
    /// </summary>
    public static string UsualFolder
    {
        get
        {
            if (System.IO.Path.Combine(AppContext.BaseDirectory, "content") is var beside && Directory.Exists(beside))
                return beside;
            for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            {
                if (System.IO.Path.Combine(folder.FullName, "artifacts", "content") is var built && Directory.Exists(built))
                    return built;
            }
            return System.IO.Path.GetFullPath("artifacts/content");
        }
    }

    /// <summary>Hash of the shop's pictures, which changes whenever the pictures change.</summary>
    public string ShopPicturesRevision { get; } = MarkOf(System.IO.Path.Combine(folder, Pictures));

    /// <summary>Finds the file for the path of a request; null if the content has no such file.</summary>
    public string? Find(string path)
    {
        if (!path.StartsWith(Path, StringComparison.Ordinal))
            return null;
        path = path[Path.Length..];
        if (path.StartsWith(ShopPictures, StringComparison.Ordinal) && path.IndexOf('/', ShopPictures.Length) is > 0 and var end)
            path = Pictures + path[end..];
        var file = System.IO.Path.GetFullPath(path, _root);
        return file.StartsWith(_root, StringComparison.Ordinal) && file[_root.Length..] is not (TableArchive.Name or TableArchive.Revision) && File.Exists(file) ? file : null;
    }

    static string MarkOf(string pictures) => !Directory.Exists(pictures) ? "" : CommonUtilBase.GetMd5String(string.Join(' ',
        new DirectoryInfo(pictures).EnumerateFiles("*", SearchOption.AllDirectories).Select(file => $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}").Order()));
}
