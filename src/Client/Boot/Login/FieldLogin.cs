using System.Collections;

/// <summary>
/// The login into a field, which is used for all cases: after the choice of a character, after a lost connection, and when the server sends
/// the character to another field. Its steps run in the order of <see cref="Run"/>; each of them can end the login.
/// </summary>
sealed partial class FieldLogin(NetManager net, LoginArguments asked)
{
    const double MessagePause = 0.7;

    /// <summary>Longest time in seconds to wait for a response without which the player cannot play.</summary>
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
    /// <param name="exchange">Task that ends in any case, even if the server refuses the request.</param>
    /// <param name="hasCome">Whether the response has arrived, if the player cannot play without it.</param>
    IEnumerator Answer(TaskHandle exchange, Func<bool>? hasCome = null)
    {
        var deadline = new RealSeconds(Patience);
        yield return new Until(() => exchange.IsDone || deadline.IsDone);
        if (exchange.IsDone && hasCome?.Invoke() != false)
            yield break;
        Log.Warning("login", "The server does not answer.");
        net.StartReloginWithConfirmation();
        // The login that was just started for the lost connection ends this one in the next frame.
        yield return null;
    }

    IEnumerator Answer(IEnumerator steps) => Answer(net.StartTask(steps));

    /// <summary>
    /// Tells why the character cannot enter the field, and logs out. Staff can enter even while the game is closed for others.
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
