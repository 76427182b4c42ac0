namespace LocalServer;

/// <summary>Beginnings of the lines with which the server reports to the program that started it.</summary>
public static class ServerNews
{
    /// <summary>Followed by the address of the server. It is written again when the server takes a world over.</summary>
    public const string Listening = "Listening on ";

    /// <summary>Followed by the reason why the server ends at once, worded for the player.</summary>
    public const string Refused = "Cannot start: ";

    /// <summary>Followed by news for the player; the server goes on.</summary>
    public const string Told = "To the player: ";
}
