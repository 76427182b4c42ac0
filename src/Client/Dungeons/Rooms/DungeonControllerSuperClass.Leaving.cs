using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static PvController;
using static StringTable.TableData;

// Buttons for starting the room as its leader, and for leaving it.
public abstract partial class DungeonControllerSuperClass
{
    SceneObject? startButton;

    protected bool hasStartButton => startButton.Exists();
    protected Button? startButtonComp => startButton.Exists() ? startButton.Get<Button>() : null;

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

    /// <summary>Asks the leader whether to start now.</summary>
    protected virtual IEnumerator StartButtonExec(Action<bool> res) => AskToStart(res, PvControllerUI11, PvControllerUI12);

    /// <summary>Asks the player whether to leave.</summary>
    protected virtual IEnumerator ExitButtonExec(Action<bool> res) => AskToLeave(res, PvControllerUI13, PvControllerUI14);

    protected IEnumerator AskToStart(Action<bool> res, StringTable.TableData title, StringTable.TableData question) =>
        AskWhile(() => countObj is not null, res, title, StringTable.GetStringTable(question));

    protected IEnumerator AskToLeave(Action<bool> res, StringTable.TableData title, StringTable.TableData question) =>
        AskToLeave(res, title, StringTable.GetStringTable(question));

    // The question closes when the time disappears from the screen, except between start and fight, where no time is shown.
    protected IEnumerator AskToLeave(Action<bool> res, StringTable.TableData title, string question)
    {
        var wasCounting = countObj is not null;
        return AskWhile(() => !wasCounting || countObj is not null || state is PvState.Stundby or PvState.Non, res, title, question);
    }

    // A question that no longer matters closes by itself, which counts as no.
    static IEnumerator AskWhile(Func<bool> isMeant, Action<bool> res, StringTable.TableData title, string question)
    {
        var dialog = YesNoDialog.Create(res, StringTable.GetStringTable(title), question);
        while (dialog.Exists())
        {
            if (!isMeant())
                dialog.Object.Destroy();
            yield return null;
        }
    }

    /// <summary>Returns the player to the previous field.</summary>
    protected virtual void ExitExec()
    {
        var last = NetManager.inst.lastEnteredInfo;
        if (last.lastFieldNo > 0)
            CommonApi.MapChange(last.lastFieldNo, last.lastPosition, last.lastAngle);
        else
            MenuIconExec.ReturnHomeExec();
    }

    /// <summary>Waits until the player closes the result. In a series of rounds, it closes by itself after a few seconds.</summary>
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

    /// <summary>Takes the player out of the room without asking.</summary>
    protected void ExitStart()
    {
        CountUIDelete();
        ExitExec();
        // If the room no longer exists, no response comes, and the main screen has to be shown again.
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
            // The server did not start yet: players with a reserved place are still missing.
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
