using System.Collections;
using static PvController;
using static StringTable.TableData;

// The leader starts the room, and everybody may leave it.
public abstract partial class DungeonControllerSuperClass
{
    /// <summary>A server that lets the player go sends it away within this time.</summary>
    const float PatienceToLeave = 10;

    /// <summary>Asks whether to start now.</summary>
    protected virtual IEnumerator StartButtonExec(Action<bool> res)
    {
        res(false);
        yield break;
    }

    /// <summary>Asks whether to leave.</summary>
    protected virtual IEnumerator ExitButtonExec(Action<bool> res)
    {
        res(false);
        yield break;
    }

    /// <summary>Returns to where the player was before.</summary>
    protected virtual void ExitExec()
    {
        var last = NetManager.inst.lastEnteredInfo;
        if (last.lastFieldNo > 0)
            CommonApi.MapChange(last.lastFieldNo, last.lastPosition, last.lastAngle);
        else
            MenuIconExec.ReturnHomeExec();
        // A room that is gone lets nobody out any more: then the screen has to come back.
        StartTask(ShowScreenLater());
    }

    protected void ExitStart()
    {
        CountUIDelete();
        ExitExec();
    }

    protected void ShowExitButton()
    {
        if (!UIManager.existExitButton && PlayerController.inst is not { isDead: true })
            UIManager.CreateExitButton(OnExitButtonClick);
    }

    void OnStartButtonClick() => StartTask(StartButtonClickTask());

    IEnumerator StartButtonClickTask()
    {
        var isStarting = false;
        UIManager.MainUIVisible = false;
        try
        {
            yield return StartButtonExec(answer => isStarting = answer);
            if (isStarting)
                yield return PvpForceStart();
        }
        finally
        {
            UIManager.MainUIVisible = true;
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
        UIManager.MainUIVisible = false;
        yield return ExitButtonExec(answer => isLeaving = answer);
        if (!isLeaving)
        {
            UIManager.MainUIVisible = true;
            yield break;
        }
        if (PlayerController.isAutoPlaying)
            PlayerController.inst.autoGuideController.StopNodeOnError(StringTable.GetStringTable(AutoGuideUI1));
        ExitStart();
    }

    static IEnumerator ShowScreenLater()
    {
        yield return new RealSeconds(PatienceToLeave);
        UIManager.MainUIVisible = true;
    }
}
