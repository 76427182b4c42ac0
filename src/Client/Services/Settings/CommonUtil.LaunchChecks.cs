using System.Collections;

namespace Morvik;

// Whether anybody may play now. Where not, the player reads why and the game ends.
public static partial class CommonUtil
{
    /// <summary>Seconds that players wait, once, for a web that does not answer. Then the game's own server says whether it is open.</summary>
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

    /// <summary>The callback runs only when the game is open.</summary>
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

    // An answer that comes late counts as well.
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
