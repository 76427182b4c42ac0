/// <summary>Registers all windows of the game, because the projects below this one cannot refer to them.</summary>
public static class GameWindows
{
    /// <summary>
    /// Makes the classes of all windows known to the templates. Also loads this project, so that its windows register themselves.
    /// </summary>
    public static void Load()
    {
        Templates.AddComponents(typeof(UIPanel).Assembly);
        Templates.AddComponents(typeof(GameWindows).Assembly);
    }
}
