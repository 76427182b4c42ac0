using System.Collections;

/// <summary>
/// The login to a map. It runs after the choice of a character, after a lost connection, and when the server sends the character to another
/// map. Its steps are in <see cref="Run"/>; each of them can end the login.
/// </summary>
sealed partial class FieldLogin(NetManager net, LoginArguments asked)
{
    const double MessagePause = 0.7;

    /// <summary>Maximum number of seconds to wait for a response from the server. After that the connection counts as lost.</summary>
    const double Patience = 30;

    static FieldLogin? current;

    MobfieldInResponse entry = null!;
    ChrInfoResponsePacket character = null!;
    PvpRoomDetailInfo? room;
    int mapNo = asked.mapNo;
    string? criticalText;
    bool isClosedForOthers, isBackInOriginWorld, isOver;

    static PlayerController player => PlayerController.inst;

    public IEnumerator Run()
    {
        current = this;
        try
        {
            foreach (var step in (Func<IEnumerator>[])
                [CheckSettings, CheckPlannerVersion, LeaveLastField, WaitForResources, ChooseWorld, Enter, PrepareEntry, ReadCharacter, LoadField, Complete])
            {
                yield return step();
                if (isOver)
                    yield break;
            }
        }
        finally
        {
            if (current == this)
            {
                net.b_login_task_working = false;
                net.isLoginProgress = false;
            }
        }
    }

    /// <summary>Waits for a response from the server. If it does not arrive in time, the connection counts as lost.</summary>
    /// <param name="exchange">Coroutine that sends the request. It ends in any case, even if the server refuses the request.</param>
    /// <param name="hasCome">Whether the response has arrived; null if the player can play without it.</param>
    IEnumerator Answer(TaskHandle exchange, Func<bool>? hasCome = null)
    {
        var deadline = new RealSeconds(Patience);
        yield return new Until(() => exchange.IsDone || deadline.IsDone);
        if (exchange.IsDone && hasCome?.Invoke() != false)
            yield break;
        Log.Warning("login", "The server does not answer.");
        net.StartReloginWithConfirmation();
        // Waits one frame. During this time, a new login starts because the connection was lost, and ends this one.
        yield return null;
    }

    IEnumerator Answer(IEnumerator steps) => Answer(net.StartTask(steps));

    /// <summary>
    /// Tells the player why the character cannot enter the map, and logs out. Staff are not logged out, because they can enter even during
    /// maintenance.
    /// </summary>
    IEnumerator ShowCriticalText()
    {
        net.DestroyLoadingWindowNow();
        yield return new RealSeconds(MessagePause);
        yield return OkDialog.Create(null, "", criticalText ?? "", layer: CanvasManager.Layer.Alert);
        criticalText = null;
        if (isClosedForOthers)
            yield break;
        LogOut();
    }

    void LogOut(bool toTitle = false)
    {
        isOver = true;
        net.LogoutStart(toTitle);
    }
}
