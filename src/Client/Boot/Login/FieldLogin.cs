using System.Collections;

/// <summary>
/// The one road into a field: from the choice of a character, after a lost connection, and when the server sends the
/// character elsewhere. Its steps run in the order of <see cref="Run"/>; each may end it.
/// </summary>
sealed partial class FieldLogin(NetManager net, LoginArguments asked)
{
    const double MessagePause = 0.7;

    /// <summary>Seconds that the server may take for an answer that is needed to play.</summary>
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

    /// <summary>Waits for what the server has to answer. Its silence counts as a lost connection.</summary>
    /// <param name="exchange">Ends in any case, also when the server could not do it.</param>
    /// <param name="hasCome">Tells of an answer without which nobody can play.</param>
    IEnumerator Answer(TaskHandle exchange, Func<bool>? hasCome = null)
    {
        var deadline = new RealSeconds(Patience);
        yield return new Until(() => exchange.IsDone || deadline.IsDone);
        if (exchange.IsDone && hasCome?.Invoke() != false)
            yield break;
        Log.Warning("login", "The server does not answer.");
        net.StartReloginWithConfirmation();
        // That ends this login with the next frame.
        yield return null;
    }

    IEnumerator Answer(IEnumerator steps) => Answer(net.StartTask(steps));

    /// <summary>Says why the character cannot enter, and logs out. The staff enters all the same while the game is closed for others.</summary>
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
