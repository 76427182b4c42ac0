using System.Collections;

public partial class NetManager
{
    const double ReloginsWithin = 30;
    const double ServerStart = 20;
    const double LoginTaskLossTime = 5;
    const int LoginTaskBaseTimeOutTime = 5;
    const int LoginTaskMaxTimeOutTime = 60;

    public enum ReloginState
    {
        Observe,
        WaitInput,
        Relogining,
    }

    /// <summary>Times of the last three automatic logins, the oldest first; 0 if there were fewer.</summary>
    public readonly double[] reloginLastTimes = new double[3];

    double? connectionLostTime;

    /// <summary>State of the login after a lost connection. The login coroutine resets it when it starts.</summary>
    public ReloginState reloginState;

    /// <summary>Whether the login coroutine is running; set by the coroutine itself.</summary>
    public bool b_login_task_working;

    public bool isLoginWorking => b_login_task_working;

    /// <summary>
    /// Whether the appearance of the player's character may have changed without the client knowing, because the hairdresser's response was
    /// lost with the connection.
    /// </summary>
    internal bool isLookUnsure;

    public bool isLostConnectionInField => isLogined && reloginState == ReloginState.Observe && isLost;

    // A login changes the connection several times, so a lost connection only counts if no new one replaces it within a few seconds.
    bool isLostConnectionInLoginWorking
    {
        get
        {
            if (isLoginWorking && isLost)
                return Clock.Now - (connectionLostTime ??= Clock.Now) > LoginTaskLossTime;
            connectionLostTime = null;
            return false;
        }
    }

    // The connection only counts as lost once all messages that arrived before have been handled.
    bool isLost => !isBehind && socketWapper is { Connected: false };

    /// <summary>
    /// Seconds that an attempt to log in may take until the character is on the map. Each further attempt may take longer.
    /// </summary>
    public static float CalcLoginTimeOutWait(int tryCount) => Math.Min(tryCount * LoginTaskBaseTimeOutTime, LoginTaskMaxTimeOutTime);

    /// <summary>Tells the player that the connection is lost, and logs the same character in again.</summary>
    public void StartReloginWithConfirmation()
    {
        Log.Warning("net", "The connection to the server is lost; the character has to log in again.");
        isLogined = false;
        // There is no hairdresser on maps for battles and hunts, so the character's appearance cannot have changed there.
        isLookUnsure |= SceneManager.inst is { isInstanceField: false } or { currentField.isPeaceful: true };
        loginTask?.Stop();
        CloseSocket();
        reloginState = ReloginState.WaitInput;
        Interrupted?.Invoke();
        DestroyLoadingWindowNow();
        StartTask(ConfirmRelogin());
    }

    public TaskHandle ReloginStart(bool in_isLogin = true, bool isAvaUpdate = false, bool skipBackTitle = false)
    {
        reloginLastTimes[0] = reloginLastTimes[1];
        reloginLastTimes[1] = reloginLastTimes[2];
        reloginLastTimes[2] = Clock.Now;
        CloseSocket();
        instRoomAuthorityPlayerNo = GameSystem.inst.Exists() ? GameSystem.inst.dungeonController?.authorityPlayer ?? 0 : 0;
        // If the connection was lost while the player was still on the way from the title screen to the map, repeats that login with the
        // same arguments, because the character is not known here yet.
        return StartLogin(arriving is { } login
            ? login with { isCheckAppVersion = true, roomNo = 0, skipBackTitle = skipBackTitle }
            : new(null, in_isLogin, isTitleLogin: false, channelNo, mapNo: 0, isAvaUpdate, isCheckAppVersion: true, skipBackTitle: skipBackTitle));
    }

    /// <summary>Cancels all requests, tells the player that the connection is lost, and logs out.</summary>
    public void StartConnectionLost(string? reason = null)
    {
        isLogined = false;
        StopAllTasks();
        b_login_task_working = false;
        CloseSocket();
        Interrupted?.Invoke();
        DestroyLoadingWindowNow();
        StartTask(LogoutAfter(reason ?? StringTable.SystemUI1));
    }

    IEnumerator ConfirmRelogin()
    {
        yield return ShowMessage(StringTable.SystemUI8);
        reloginState = ReloginState.Relogining;
        if (reloginLastTimes[0] > 0 && Clock.Now - reloginLastTimes[0] < ReloginsWithin)
        {
            yield return LogoutStart();
            yield break;
        }
        yield return CommonUtilBase.WhileConnecting(AwaitServer());
        var isPvp = IsPvpField(channelFieldNo);
        ReloginStart(in_isLogin: !isPvp, isAvaUpdate: !isPvp);
    }

    /// <summary>Waits until the server can be reached. After a crash, the server needs a moment to restart.</summary>
    internal IEnumerator AwaitServer()
    {
        if (hostAndPort is not { host: { } host, port: var port })
            yield break;
        for (var end = Clock.Now + ServerStart; Clock.Now < end;)
        {
            var probe = new TcpLink(host, port, timeout: 2);
            for (; probe.Connecting; probe.Step())
                yield return null;
            var isThere = probe.Connected;
            probe.Close();
            if (isThere)
                yield break;
            yield return new RealSeconds(0.5);
        }
    }

    IEnumerator LogoutAfter(string message)
    {
        yield return ShowMessage(message);
        yield return LogoutStart();
    }
}
