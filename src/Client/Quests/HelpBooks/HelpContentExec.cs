/// <summary>Opens a page that explains something.</summary>
public static class HelpContentExec
{
    /// <param name="res">Told when the player is back.</param>
    /// <param name="ele">The page.</param>
    public static void Create(Action<bool>? res, HelpBookElement ele)
    {
        NotOpenYet.Tell($"the help page '{ele.helpItemName}'");
        res?.Invoke(true);
    }
}
