using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static Morvik.Context.PlayerPrefsService.ApplicationConfig;

// The first start on a device reports how far a new player has come.
public partial class NetManager
{
    /// <summary>Notes a milestone. Those of the title make a connection of their own.</summary>
    public TaskHandle FirstLoginLog(FirstLaunchState state) => StartTask(Report(state));

    IEnumerator Report(FirstLaunchState state)
    {
        if (!isFirstLaunch || state == FirstLaunchState.Default)
            yield break;
        firstLaunchState = state;
        var hasOwnConnection = state is not (FirstLaunchState.FinishLoading or FirstLaunchState.Finish);
        if (hasOwnConnection)
            yield return StartAuth();
        CommonApi.SendClientLog(state switch
        {
            FirstLaunchState.Finish => "loginstatus,Successed",
            FirstLaunchState.FinishLoading => $"loginstatus,FinishLoading,{StringTable.languageType},{GameConstants.WebAPIPlatformCode},{Device.Main.Model}",
            _ => $"loginstatus,{state}",
        });
        if (hasOwnConnection)
            EndAuth();
    }
}
