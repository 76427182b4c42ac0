using System.Collections;

// Starts logins, changes of map and logouts. There is only one login at a time; a new login replaces the previous one.
public partial class NetManager
{
    TaskHandle? loginTask, logoutTask;

    /// <summary>Data of a login that began at the title screen; null once the player can play.</summary>
    internal LoginArguments? arriving;

    /// <summary>Whether a login to a map is running.</summary>
    public bool isLoginExec => loginTask is { IsDone: false };

    /// <summary>Logs the chosen character in on a map. If the map ID is 0, the server chooses the map.</summary>
    public TaskHandle StartLogin(PlayerInfo? info, bool isLogin, bool isTitleLogin, int channel, int mapNo,
        bool isCheckAppVersion = false, bool skipBackTitle = false) =>
        StartLogin(new(info, isLogin, isTitleLogin, channel, mapNo, isCheckAppVersion: isCheckAppVersion, skipBackTitle: skipBackTitle));

    /// <summary>Follows an order from the server to go to another map.</summary>
    public void StartChangeField(MobfieldChangeResponsePacket response)
    {
        DestroyReturnHomeDialog();
        if (arriving is { } login)
        {
            LoginElsewhere(login, response, hasMissedRoom: false);
            return;
        }
        CloseSocket();
        StartLogin(new(null, isLogin: false, isTitleLogin: false, channelNo, response.mapNo, isAvaUpdate: true,
            isCheckAppVersion: true, response.charactor_room_no, skipBackTitle: true));
    }

    /// <summary>
    /// Follows an order of the server to go to another map that arrives during a login. The remaining steps of the login then run for the
    /// new map.
    /// </summary>
    public void LoginElsewhere(LoginArguments login, MobfieldChangeResponsePacket order, bool hasMissedRoom)
    {
        CloseSocket();
        StartLogin(login with { mapNo = order.mapNo, roomNo = order.charactor_room_no, hasMissedRoom = hasMissedRoom });
    }

    /// <summary>Switches to another channel of the same map.</summary>
    public IEnumerator ChannelChange(int in_ChannelNo)
    {
        SendPacket(new ChannelChangeRequest());
        DestroyReturnHomeDialog();
        CloseSocket();
        yield return StartLogin(null, isLogin: true, isTitleLogin: false, in_ChannelNo, 0, isCheckAppVersion: true, skipBackTitle: true);
    }

    /// <summary>Removes the character from its map and returns to the character selection or to the title screen.</summary>
    public TaskHandle LogoutStart(bool toTitle = false)
    {
        if (logoutTask is { IsDone: false })
            return logoutTask;
        if (PlayerController.inst.Exists())
            PlayerController.inst.autoGuideController.StopNode(false);
        loginTask?.Stop();
        isLeavingToTitle = toTitle;
        return logoutTask = StartTask(Logout());
    }

    IEnumerator StartLoginInternal(LoginArguments arguments) => new FieldLogin(this, arguments).Run();

    TaskHandle StartLogin(LoginArguments arguments)
    {
        arriving = arguments.isTitleLogin ? arguments : null;
        var login = RestartTask(ref loginTask, Login(arguments));
        StartTask(TellOfFailure(login));
        return login;
    }

    /// <summary>
    /// Waits for a login. If it has failed because of an error in the game, the player is told and returns to the title screen.
    /// </summary>
    public IEnumerator TellOfFailure(TaskHandle login)
    {
        yield return login;
        if (login.Error is null)
            yield break;
        DestroyLoadingWindowNow();
        yield return OkDialog.Create(null, StringTable.SystemUI4, StringTable.SystemUI3, layer: CanvasManager.Layer.Alert);
        LogoutStart(toTitle: true);
    }
}
