namespace Engine;

/// <summary>Where the game keeps what belongs to the player. Each folder exists once it was asked for.</summary>
public static class UserFolders
{
    const string Game = "Morvik";

    static string? _root;

    /// <summary>Settings, logs and what must not be lost.</summary>
    public static string Data => Make(_root ?? Path.Combine(Local, Game));

    /// <summary>What can be made or fetched again.</summary>
    public static string Cache => Make(_root is null ? Path.Combine(CacheRoot, Game) : Path.Combine(_root, "cache"));

    /// <summary>What opens the player's secrets. It lies apart, so that a copy of the data gives none away.</summary>
    public static string Keys => Make(_root is null ? Path.Combine(ConfigRoot, Game) : Path.Combine(_root, "keys"));

    /// <summary>Pictures that the player takes.</summary>
    public static string Pictures =>
        Make(_root is null ? Path.Combine(Known(Environment.SpecialFolder.MyPictures), Game) : Path.Combine(_root, "pictures"));

    static string Local => Known(Environment.SpecialFolder.LocalApplicationData);

    static string CacheRoot =>
        OperatingSystem.IsWindows() ? Path.Combine(Local, Game, "Cache")
        : OperatingSystem.IsMacOS() ? Path.Combine(Home, "Library", "Caches")
        : Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } cache ? cache
        : Path.Combine(Home, ".cache");

    static string ConfigRoot =>
        OperatingSystem.IsWindows() ? Known(Environment.SpecialFolder.ApplicationData)
        : Environment.GetEnvironmentVariable("XDG_CONFIG_HOME") is { Length: > 0 } config ? config
        : Path.Combine(Home, ".config");

    static string Home => Known(Environment.SpecialFolder.UserProfile);

    /// <summary>Keeps everything below one folder instead, as a second player on the machine or a test wants it.</summary>
    public static void Use(string? root) => _root = root is null ? null : Path.GetFullPath(root);

    static string Known(Environment.SpecialFolder folder) =>
        Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } path ? path : Path.GetTempPath();

    static string Make(string path) => Directory.CreateDirectory(path).FullName;
}
