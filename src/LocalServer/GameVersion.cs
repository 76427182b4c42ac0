namespace LocalServer;

/// <summary>The version of the game that this server belongs to. Older clients would misread its messages.</summary>
static class GameVersion
{
    static readonly Version Current = typeof(Packet).Assembly.GetName().Version!;

    public static string Text => Current.ToString(3);

    public static bool IsCurrent(string version) => Version.TryParse(version, out var client) && client >= new Version(Text);

    /// <summary>When the newest part of the program and its content was made: of two servers, the newer one goes on with a world.</summary>
    public static long EditionOf(string content)
    {
        var maps = Path.Combine(content, GameConstants.ResourceDirPath, "map");
        string[] parts =
        [
            typeof(Server).Assembly.Location, typeof(Packet).Assembly.Location, Path.Combine(content, TableArchive.Name),
            .. Directory.Exists(maps) ? Directory.GetFiles(maps) : [],
        ];
        return parts.Max(part => File.GetLastWriteTimeUtc(part).Ticks);
    }
}
