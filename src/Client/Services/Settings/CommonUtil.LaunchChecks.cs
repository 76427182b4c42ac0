using System.Collections;

namespace Morvik;

// Checks whether the game is open. If it is not, the player is told why and the game quits.
public static partial class CommonUtil
{
    /// <summary>
    /// Seconds to wait for the web server's response, once. After that the game continues, and the game server itself refuses players while
    /// it is closed.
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

    /// <summary>Checks for maintenance. The callback only runs if the game is open.</summary>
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

    // Continues after the wait is over, so that a late response still closes the game.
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
