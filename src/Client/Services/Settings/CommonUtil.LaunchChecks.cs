using System.Collections;

namespace Morvik;

// Checks whether the game is closed for maintenance or an emergency. If so, the player is told why, and the game quits.
public static partial class CommonUtil
{
    /// <summary>
    /// Seconds to wait for the web server's response before the game continues. This is safe, because the game server also refuses players
    /// during maintenance.
    /// </summary>
    const double Patience = 0.5;

    static TaskHandle? question;
    static double deadline;
    static bool isClosed;

    public static IEnumerator CheckEmergencyStop(Action<bool> dest, Func<IEnumerator>? preStopAction = null)
    {
        yield return Services.mentenansSettingService.Refresh(null, true);
        var notice = Services.mentenansSettingService.setting.emergencyInfo;
        dest(notice.Enable);
        if (!notice.Enable)
            yield break;
        yield return preStopAction?.Invoke();
        yield return CommonApiBase.MessageBoxTask(notice.text);
        yield return global::CommonUtil.QuitTask(notice.url);
    }

    /// <summary>Checks for maintenance. The callback is called only if the game is not closed.</summary>
    public static IEnumerator CheckMentenans(Action<bool> dest)
    {
        if (question is not { IsDone: false })
        {
            question = CoroutineManager.Shared.StartTask(EndIfClosed());
            deadline = Clock.Now + Patience;
        }
        yield return new Until(() => question.IsDone || Clock.Now >= deadline && !isClosed);
        dest(false);
    }

    // Closes the game during maintenance. This coroutine continues after the game has stopped waiting for it, so that a late response still
    // counts.
    static IEnumerator EndIfClosed()
    {
        yield return Services.shopWebApiService.CheckGameMaintenance(result => isClosed = result.is_game_maintenance, GameConstants.WebAPIHttpHost);
        if (!isClosed)
            yield break;
        var notice = Services.mentenansSettingService.setting.mentenansInfo;
        yield return CommonApiBase.MessageBoxTask(null, "", notice.text, StringTable.SystemUI54);
        yield return global::CommonUtil.QuitTask(notice.url);
    }
}
