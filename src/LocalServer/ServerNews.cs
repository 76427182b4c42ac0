namespace LocalServer;

/// <summary>Prefixes of the output lines with which the server reports to the program that started it.</summary>
public static class ServerNews
{
    /// <summary>
    /// Prefix of the line with the server's address. The line is written again when this server takes over from another one.
    /// </summary>
    public const string Listening = "Listening on ";

    /// <summary>Prefix of the line with the reason why the server could not start, worded for the player.</summary>
    public const string Refused = "Cannot start: ";

    /// <summary>Prefix of a line with a message for the player. The server keeps running.</summary>
    public const string Told = "To the player: ";
}
