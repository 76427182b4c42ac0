using System.Collections;

public partial class CommonUtil
{
    /// <summary>Tells the player why the game cannot go on, then ends it. The caller's task goes no further.</summary>
    public static IEnumerator ShowErrorDialogAndQuit(string msg, string? err_text)
    {
        Log.Error("game", $"The game cannot go on: {msg} {err_text}");
        var details = GameSystemBase.DevelopFlag ? "\n" + err_text : "";
        yield return MessageBoxTask($"{StringTable.SystemUI4}\n\n{msg}{details}\n{StringTable.SystemUI5}");
        yield return QuitTask();
    }

    /// <summary>Ends the game, after a page that tells the player more if there is one.</summary>
    public static IEnumerator QuitTask(string url = "")
    {
        if (url.Length > 0)
            Device.Main.OpenAddress(url);
        Services.ApplicationQuit(true);
        yield return new Until(() => false);
    }
}
