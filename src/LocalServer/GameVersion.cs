namespace LocalServer;

/// <summary>The version of the game that this server belongs to. Older clients would misread its messages.</summary>
static class GameVersion
{
    static readonly Version Current = typeof(Packet).Assembly.GetName().Version!;

    public static string Text => Current.ToString(3);

    public static bool IsCurrent(string version) => Version.TryParse(version, out var client) && client >= new Version(Text);
}
