using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static PvController;
using static StringTable.TableData;

// Buttons with which the leader starts the fight, and with which players leave the room.
public abstract partial class DungeonControllerSuperClass
{
    SceneObject? startButton;

    protected bool hasStartButton => startButton.Exists();
    public Button? startButtonComp => startButton.Exists() ? startButton.Get<Button>() : null;

    /// <summary>Shows the start button to the leader of the room.</summary>
    protected virtual void StartButtonCreate()
    {
        if (countObj is null || hasStartButton || !IsFirst && !isCreateButtonForMaxMember)
            return;
        var button = Register<Button>("GELM/DungeonController/GameStartButton");
        button.Object.GetBelow<Text>()!.Value = StringTable.GetStringTable(PvControllerUI1);
        button.OnClick.Add(OnStartButtonClick);
        PutBeside(button.Object);
        startButton = button.Object;
    }

    protected void StartButtonDelete()
    {
        Destroy(startButton);
        startButton = null;
    }

    /// <summary>Asks the leader whether to start the fight now.</summary>
    protected virtual IEnumerator StartButtonExec(Action<bool> res) => AskToStart(res, PvControllerUI11, PvControllerUI12);

    /// <summary>Asks the player whether to leave the room.</summary>
    protected virtual IEnumerator ExitButtonExec(Action<bool> res) => AskToLeave(res, PvControllerUI13, PvControllerUI14);

    protected IEnumerator AskToStart(Action<bool> res, StringTable.TableData title, StringTable.TableData question) =>
        AskWhile(() => countObj is not null, res, title, StringTable.GetStringTable(question));

    protected IEnumerator AskToLeave(Action<bool> res, StringTable.TableData title, StringTable.TableData question) =>
        AskToLeave(res, title, StringTable.GetStringTable(question));

    // Asks whether to leave the room. "No" is selected first if the fight or its result is lost by leaving. The question closes when the
    // room's clock disappears from the screen, except shortly before the fight, when there is never a clock.
    protected IEnumerator AskToLeave(Action<bool> res, StringTable.TableData title, string question)
    {
        var wasCounting = countObj is not null;
        var isForGood = lossByLeaving.Length > 0 && lossByLeaving != StringTable.RoomGoesOn;
        return AskWhile(() => !wasCounting || countObj is not null || state is PvState.Stundby or PvState.Non, res, title, question, isForGood);
    }

    // Shows a question for as long as it is relevant. If it closes by itself, this counts as "no".
    static IEnumerator AskWhile(Func<bool> isMeant, Action<bool> res, StringTable.TableData title, string question, bool isForGood = false)
    {
        var dialog = YesNoDialog.Create(res, StringTable.GetStringTable(title), question);
        if (isForGood)
            dialog.ForGood();
        while (dialog.Exists())
        {
            if (!isMeant())
                dialog.Object.Destroy();
            yield return null;
        }
    }

    /// <summary>Returns the player to the previous map.</summary>
    protected virtual void ExitExec()
    {
        var last = NetManager.inst.lastEnteredInfo;
        if (last.lastFieldNo > 0)
            CommonApi.MapChange(last.lastFieldNo, last.lastPosition, last.lastAngle);
        else
            MenuIconExec.ReturnHomeExec();
    }

    /// <summary>
    /// Waits until the player closes the result window. If the dungeon is repeated automatically, the window closes after a few seconds.
    /// </summary>
    protected static IEnumerator WhileReading(SceneObject? window)
    {
        if (DungeonAutoPlayConfig.isPlay)
        {
            DungeonAutoPlayConfig.validReplay = true;
            var seconds = Constants.dungeonResultAutoCloseTime;
            InformTextWindow.ShowText(StringTable.GetStringTable(IntegrateRoomAuto11, seconds));
            var end = new RealSeconds(seconds);
            yield return new Until(() => !window.Exists() || end.IsDone);
            if (window.Exists())
                window.Destroy();
        }
        yield return new Until(() => !window.Exists());
    }

    /// <summary>Takes the player out of the room without asking for confirmation.</summary>
    protected void ExitStart()
    {
        CountUIDelete();
        ExitExec();
        // If the room no longer exists, the server does not respond. Show the main screen again in this case.
        StartTask(ShowScreenLater());
    }

    protected void ShowExitButton()
    {
        if (!UIManager.existExitButton && PlayerController.inst is not { isDead: true })
            UIManager.CreateExitButton(OnExitButtonClick);
    }

    protected void OnStartButtonClick() => StartTask(StartButtonClickTask());

    IEnumerator StartButtonClickTask()
    {
        var isStarting = false;
        var showMainUI = UIManager.HideMainUI();
        try
        {
            yield return StartButtonExec(answer => isStarting = answer);
            if (!isStarting)
                yield break;
            yield return PvpForceStart();
            // If the state has not changed, the server has refused to start the fight, because players with a reserved place have not
            // arrived yet.
            if (state == PvState.Waiting)
                InformTextWindow.ShowText(StringTable.TooFewHere);
        }
        finally
        {
            showMainUI();
        }
    }

    protected IEnumerator PvpForceStart()
    {
        if (state != PvState.Waiting)
            yield break;
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonApi.PvpForceStart(answer => result = answer, 0);
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
            yield break;
        CountUIDelete();
        if (state == PvState.Waiting)
            state = PvState.Stundby;
    }

    void OnExitButtonClick() => StartTask(ExitButtonClickTask());

    IEnumerator ExitButtonClickTask()
    {
        var isLeaving = false;
        var showMainUI = UIManager.HideMainUI();
        yield return ExitButtonExec(answer => isLeaving = answer);
        if (!isLeaving)
        {
            showMainUI();
            yield break;
        }
        if (PlayerController.isAutoPlaying)
            PlayerController.inst.autoGuideController.StopNodeOnError(StringTable.GetStringTable(AutoGuideUI1));
        ExitStart();
    }

    static IEnumerator ShowScreenLater()
    {
        yield return new RealSeconds(GameConstants.TravelPatience);
        UIManager.MainUIVisible = true;
    }
}
