using System.Collections;
using static Morvik.Context.PlayerPrefsService.ApplicationConfig;

// Reports the player's progress on a new device to the server, until the first login has succeeded.
public partial class NetManager
{
    /// <summary>
    /// Reports a step of the player's progress to the server. For steps between start-up and login, a separate connection is opened.
    /// </summary>
    public TaskHandle FirstLoginLog(FirstLaunchState state) => StartTask(FirstLoginLogInternal(state));

    IEnumerator FirstLoginLogInternal(FirstLaunchState state)
    {
        if (!isFirstLaunch || state == FirstLaunchState.Default)
            yield break;
        firstLaunchState = state;
        var isOnTheWay = state is not (FirstLaunchState.FinishLoading or FirstLaunchState.Finish);
        if (isOnTheWay)
            yield return StartAuth();
        CommonApi.SendClientLog(state switch
        {
            FirstLaunchState.FinishLoading => $"loginstatus,FinishLoading,{StringTable.uiLanguageType},{GameConstants.WebAPIPlatformCode},{Device.Main.Model}",
            FirstLaunchState.Finish => "loginstatus,Successed",
            _ => $"loginstatus,{state}",
        });
        if (isOnTheWay)
            EndAuth();
    }
}
