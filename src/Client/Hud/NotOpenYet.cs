/// <summary>Tells the player, in one way everywhere, that a part of the game is still closed.</summary>
public static class NotOpenYet
{
    /// <summary>How such a line is shown.</summary>
    public static Action<string> Show { get; set; } = text => Log.Info("hud", text);

    public static void Tell(string what)
    {
        Log.Info("hud", $"Not there yet: {what}.");
        Show("That door is still closed. Look in again soon!");
    }
}
