using System.Collections;

namespace Morvik;

// Whether anybody may play now. Where not, the player reads why and the game ends.
public static partial class CommonUtil
{
    /// <summary>So many seconds players wait for a silent web. Then the game's own server says whether it is open.</summary>
    const double Patience = 3;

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
        var isClosed = false;
        var question = CoroutineManager.Shared.StartTask(
            Services.shopWebApiService.CheckGameMaintenance(result => isClosed = result.is_game_maintenance, GameConstants.WebAPIHttpHost));
        var deadline = new RealSeconds(Patience);
        yield return new Until(() => question.IsDone || deadline.IsDone);
        if (!isClosed)
        {
            dest(false);
            yield break;
        }
        var notice = Services.mentenansSettingService.setting.mentenansInfo;
        yield return CommonApiBase.MessageBoxTask(null, "", notice.text, StringTable.SystemUI54);
        yield return global::CommonUtil.QuitTask(notice.url);
    }
}
