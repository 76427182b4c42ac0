using System.Collections;
using static Morvik.Context.PlayerPrefsService.ApplicationConfig;

// On a new device the server hears how far the player has come, until the first login has worked.
public partial class NetManager
{
    /// <summary>Notes a milestone. Those between start-up and login make a connection of their own for it.</summary>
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
