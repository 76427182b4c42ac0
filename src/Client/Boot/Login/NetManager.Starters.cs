using System.Collections;

// Where the ways into a field and out of it begin. There is one login at a time: a new one takes the place of the last.
public partial class NetManager
{
    TaskHandle? loginTask, logoutTask;

    /// <summary>Who comes from the title, until he can play.</summary>
    internal LoginArguments? arriving;

    /// <summary>Whether a way into a field is being gone.</summary>
    public bool isLoginExec => loginTask is { IsDone: false };

    /// <summary>Brings the chosen character into its field. For map 0 the server decides.</summary>
    public TaskHandle StartLogin(PlayerInfo? info, bool isLogin, bool isTitleLogin, int channel, int mapNo,
        bool isCheckAppVersion = false, bool skipBackTitle = false) =>
        StartLogin(new(info, isLogin, isTitleLogin, channel, mapNo, isCheckAppVersion: isCheckAppVersion, skipBackTitle: skipBackTitle));

    /// <summary>Follows the server's order into another field.</summary>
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

    /// <summary>Follows an order that came in the middle of a login. What that login had to do is done in the other field.</summary>
    public void LoginElsewhere(LoginArguments login, MobfieldChangeResponsePacket order, bool hasMissedRoom)
    {
        CloseSocket();
        StartLogin(login with { mapNo = order.mapNo, roomNo = order.charactor_room_no, hasMissedRoom = hasMissedRoom });
    }

    /// <summary>Goes to another channel of the same field.</summary>
    public IEnumerator ChannelChange(int in_ChannelNo)
    {
        SendPacket(new ChannelChangeRequest());
        DestroyReturnHomeDialog();
        CloseSocket();
        yield return StartLogin(null, isLogin: true, isTitleLogin: false, in_ChannelNo, 0, isCheckAppVersion: true, skipBackTitle: true);
    }

    /// <summary>Takes the character out of its field, back to where the player chooses one, or all the way to the title.</summary>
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

    /// <summary>A fault of the game's own ends a login where it is. Then only the title is a safe place.</summary>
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
