/// <summary>Opens the settings. Their window is still to come.</summary>
public static class ConfigEditManager
{
    /// <param name="destAction">Told when the player is back.</param>
    /// <param name="fromTitle">No character plays yet.</param>
    public static void Create(Action? destAction, bool fromTitle)
    {
        NotOpenYet.Tell("the settings");
        destAction?.Invoke();
    }
}
