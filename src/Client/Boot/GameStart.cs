/// <summary>Where the program hands over to the game.</summary>
public static class GameStart
{
    /// <summary>Opens the first scene, or one window of the interface alone. The server is none when it did not start.</summary>
    public static void Begin(Uri? server, string? window)
    {
        Log.Info("game", $"Local server: {server?.ToString() ?? "none"}");
        Log.Warning("game", window is null
            ? "This version has no scenes yet: the window stays empty."
            : $"This version has no windows yet: '{window}' cannot be shown.");
    }
}
