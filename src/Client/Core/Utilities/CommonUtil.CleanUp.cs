using System.Collections;
using static StringTable.TableData;

public partial class CommonUtil
{
    /// <summary>Deletes all downloaded files. The code for downloads sets this action.</summary>
    public static Action CleanCache = () => Log.Info("game", "Nothing was cleaned: there are no downloads yet.");

    public static IEnumerator AppQuitAfterCacheDelete()
    {
        SoundManager.instance.BgmFadeOut(2);
        yield return FadeView.instance.FadeOutTask(1.5f);
        CleanCache();
        Services.ApplicationQuit(true);
    }

    /// <summary>Tells the player that the game must be restarted to use new data, and closes it.</summary>
    public static TaskHandle ApplicationQuitByDataUpdate() => MessageBoxStart(
        () =>
        {
            // Other people's servers must not delete the cache of the player's own world.
            if (!UserFolders.IsVisit)
                CleanCache();
            Services.ApplicationQuit(true);
        },
        StringTable.GetStringTable(ApplicationQuitTitle),
        $"{StringTable.GetStringTable(ApplicationQuitMsgDataRefresh)}\n{StringTable.GetStringTable(ApplicationQuitMsgRestart)}");
}
