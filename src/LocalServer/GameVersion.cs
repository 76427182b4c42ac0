namespace LocalServer;

/// <summary>Version of the game to which this server belongs. Clients of another version would misread its messages.</summary>
static class GameVersion
{
    public static string Text { get; } = typeof(Packet).Assembly.GetName().Version!.ToString(3);

    /// <summary>Date of the newest program or content file. If two servers use the same data, the newer server takes over.</summary>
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
