namespace LocalServer;

/// <summary>How the server reports to the program that started it: lines on its output that begin so.</summary>
public static class ServerNews
{
    /// <summary>Behind it stands the address. It comes again when the server takes a world over.</summary>
    public const string Listening = "Listening on ";

    /// <summary>Why it ends at once, for the player to read.</summary>
    public const string Refused = "Cannot start: ";

    /// <summary>What the player should know although all goes on.</summary>
    public const string Told = "To the player: ";
}
