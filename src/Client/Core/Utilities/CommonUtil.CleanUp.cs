using System.Collections;
using static StringTable.TableData;

public partial class CommonUtil
{
    /// <summary>Drops everything that was downloaded; the downloads put theirs in here.</summary>
    public static Action CleanCache = () => Log.Info("game", "Nothing was cleaned: there are no downloads yet.");

    public static IEnumerator AppQuitAfterCacheDelete()
    {
        SoundManager.instance.BgmFadeOut(2);
        yield return FadeView.instance.FadeOutTask(1.5f);
        CleanCache();
        Services.ApplicationQuit(true);
    }

    /// <summary>Tells the player that the game has to be started again with its new data, and ends it.</summary>
    public static TaskHandle ApplicationQuitByDataUpdate() => MessageBoxStart(
        () =>
        {
            CleanCache();
            Services.ApplicationQuit(true);
        },
        StringTable.GetStringTable(ApplicationQuitTitle),
        $"{StringTable.GetStringTable(ApplicationQuitMsgDataRefresh)}\n{StringTable.GetStringTable(ApplicationQuitMsgRestart)}");
}
