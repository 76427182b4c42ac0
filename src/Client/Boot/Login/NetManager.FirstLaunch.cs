using System.Collections;
using static Morvik.Context.PlayerPrefsService.ApplicationConfig;

// Reports to the server how far the player has come on a new device, until the first login has succeeded.
public partial class NetManager
{
    /// <summary>
    /// Reports a step between the first start of the game and the first login to the server. A separate connection is opened for steps
    /// before the login.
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
