/// <summary>The windows of the game, which nothing below them names.</summary>
public static class GameWindows
{
    /// <summary>Makes all parts of windows known. Before that no window is registered anywhere.</summary>
    public static void Load()
    {
        Templates.AddComponents(typeof(UIPanel).Assembly);
        Templates.AddComponents(typeof(GameWindows).Assembly);
    }
}
