using System.Collections;

public partial class CommonUtil
{
    /// <summary>
    /// Tells the player why the game cannot continue, and quits. The calling coroutine does not continue after this call.
    /// </summary>
    public static IEnumerator ShowErrorDialogAndQuit(string msg, string? err_text)
    {
        Log.Error("game", $"The game cannot go on: {msg} {err_text}");
        var details = GameSystemBase.DevelopFlag ? "\n" + err_text : "";
        yield return MessageBoxTask($"{StringTable.SystemUI4}\n\n{msg}{details}\n{StringTable.SystemUI5}");
        yield return QuitTask();
    }

    /// <summary>
    /// Quits the game. If an address is given, a web page with more information is opened first, but not for the owner of a visited world,
    /// because the player has not asked for the page.
    /// </summary>
    public static IEnumerator QuitTask(string url = "")
    {
        if (url.Length > 0 && HttpHosts.Visited is null)
            Device.Main.OpenAddress(url);
        Services.ApplicationQuit(true);
        yield return new Until(() => false);
    }
}
