namespace Engine;

/// <summary>Folders for the player's files. All except those for the cache are created when they are first used.</summary>
public static class UserFolders
{
    const string Game = "Morvik";

    static string? _root;

    /// <summary>Folder for settings, logs and everything else that must not be lost.</summary>
    public static string Data => Make(_root ?? Path.Combine(Local, Game));

    /// <summary>
    /// Folder for files that can be downloaded or built again. It is only created with the first file, because the game also has to start with
    /// a full disk.
    /// </summary>
    public static string Cache => _root is null ? Path.Combine(CacheRoot, Game) : Path.Combine(_root, "cache");

    /// <summary>
    /// Folder for the keys of the player's secrets. It is separate, so that a copy of the data folder does not reveal them.
    /// </summary>
    public static string Keys => Make(_root is null ? Path.Combine(ConfigRoot, Game) : Path.Combine(_root, "keys"));

    /// <summary>Folder for the player's screenshots.</summary>
    public static string Pictures =>
        Make(_root is null ? Path.Combine(Known(Environment.SpecialFolder.MyPictures), Game) : Path.Combine(_root, "pictures"));

    /// <summary>Whether the player is a guest in somebody else's world.</summary>
    public static bool IsVisit { get; set; }

    /// <summary>
    /// ID of the player's account in the visited world; empty until the player has signed in. It names the world's folder, because other
    /// worlds do not know it and so cannot write there.
    /// </summary>
    public static string VisitedAccount { get; set; } = "";

    /// <summary>Folder for files from all visited worlds.</summary>
    public static string Visits => Path.Combine(Cache, "visits");

    /// <summary>
    /// Folder for files from the server: the given one or, during a visit, the one of the visited world. If the player's own world or other
    /// friends' worlds used a stranger's files, the game could end at each start.
    /// </summary>
    public static string Downloads(string own) => IsVisit ? Path.Combine(Visits, FileNames.Of(VisitedAccount)) : own;

    static string Local => Known(Environment.SpecialFolder.LocalApplicationData);

    static string CacheRoot =>
        OperatingSystem.IsWindows() ? Path.Combine(Local, Game, "Cache")
        : OperatingSystem.IsMacOS() ? Path.Combine(Home, "Library", "Caches")
        : FullPath("XDG_CACHE_HOME") ?? Path.Combine(Home, ".cache");

    static string ConfigRoot =>
        OperatingSystem.IsWindows() ? Known(Environment.SpecialFolder.ApplicationData)
        : FullPath("XDG_CONFIG_HOME") ?? Path.Combine(Home, ".config");

    // Ignores a variable without a full path, because the folder would depend on where the game is started.
    static string? FullPath(string variable) => Environment.GetEnvironmentVariable(variable) is ['/', ..] path ? path : null;

    static string Home => Known(Environment.SpecialFolder.UserProfile);

    /// <summary>
    /// Puts all folders below the given one, for tests or a second player on the same machine. Null restores the usual locations.
    /// </summary>
    public static void Use(string? root) => _root = root is null ? null : Path.GetFullPath(root);

    static string Known(Environment.SpecialFolder folder) =>
        Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } path ? path : Path.GetTempPath();

    static string Make(string path) => Directory.CreateDirectory(path).FullName;
}
