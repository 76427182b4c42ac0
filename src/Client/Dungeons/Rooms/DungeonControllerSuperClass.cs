using System.Collections;
using Designer;
using static NetManager;
using static PvController;

/// <summary>
/// Runs the room that the player is in: its states, its clock and its parts of the main screen. The server decides when a room begins and
/// ends; each kind of room defines what it shows in each state.
/// </summary>
public abstract partial class DungeonControllerSuperClass : Component
{
    public enum RoomType
    {
        None,
        Challenge,
        Defense,
        Evolution,
        OfficialPv,
        PvGv,
        QuestMap,
        QuestWorldBoss,
        TechBattle,
        TowerAttack,
        UserRaid,
        TotalPointRanking,
        PvPvEBattleRoyal,
        PvPvEGuildBattleRoyal,
        PvPvENormal,
    }

    /// <summary>Seconds for which newcomers can look around before the panels of the room appear.</summary>
    protected const float DISP_TIME = 5;

    /// <summary>Seconds between the end and the result, and seconds for which the result stays open.</summary>
    protected const float RESULTDISP_WAIT_TIME = 4, RESULT_DISP_TIME = 30;

    protected PvState state;
    protected PvpRoomDetailInfo myRoomDetailInfo;

    /// <summary>Message for newcomers with the time until the start.</summary>
    protected string waitMsg = StringTable.GetStringTable(StringTable.TableData.TimeAttackControllerUI3);

    /// <summary>Time at which the player entered the room.</summary>
    protected double dispTime;

    List<PvpStageEffect> stageEffects = [];
    bool m_endStateStart;

    public abstract RoomType roomType { get; }

    public PvState GetState() => state;

    /// <summary>Sets up the room from the data at the player's entry. The login waits until this is done.</summary>
    protected abstract IEnumerator Init(PvpRoomDetailInfo detail);

    /// <summary>Chooses the state from the data at the player's entry: before, during or after the fight.</summary>
    protected void BeginAsTold(PvpRoomDetailInfo detail)
    {
        myRoomDetailInfo = detail;
        state = detail.finished ? PvState.End : detail.waitTime_sec < 1 ? PvState.Playing : PvState.Create;
        SetCountTime(Clock.Now, detail.waitTime_sec);
        ParticipantListSet(detail);
        RoomInfoUpdate(detail);
    }

    /// <summary>Handles the server's messages that a room starts, ends or is called off.</summary>
    public virtual void ResponseNotify(PvpNotifyType in_type)
    {
        switch (in_type)
        {
            case PvpNotifyType.PvpNotifyType_Start:
                StartPlaying();
                OnFightBegin();
                break;
            case PvpNotifyType.PvpNotifyType_Finish:
                state = PvState.End;
                break;
            case PvpNotifyType.PvpNotifyType_Stop:
                OnCalledOff();
                break;
        }
    }

    protected virtual void OnFightBegin()
    {
        BattleStartUICreate();
        CountUICreate();
    }

    protected virtual void OnCalledOff() => ExitStart();

    public virtual void ReceiveEnemyCountNotify(int remainingCount, int maxCount)
    {
    }

    /// <summary>Removes the room's parts from the screen, and the controller itself.</summary>
    public virtual void Delete()
    {
        CountUIDelete();
        Count2ndUIDelete();
        DroneCameraButtonDelete();
        Object.Active = false;
        Object.Destroy();
    }

    protected virtual void CreateStateExec()
    {
        if (Clock.Now - dispTime <= DISP_TIME)
            return;
        state = PvState.Waiting;
        ShowExitButton();
    }

    protected virtual void WaitingStateExec()
    {
        ShowExitButton();
        CountUICreate();
        StartButtonCreate();
        MemberCountUICreate();
        ShowCountTime();
    }

    protected virtual void StundbyStateExec() => CountUIDelete();

    protected virtual void PlayingStateExec()
    {
        StartButtonDelete();
        MemberCountUIDelete();
        ShowExitButton();
        CountUICreate();
    }

    protected virtual void EndStateExec()
    {
        if (m_endStateStart)
            return;
        m_endStateStart = true;
        StartTask(EndState());
    }

    /// <summary>Runs once after the fight: shows the result and takes the player out.</summary>
    protected virtual IEnumerator EndState()
    {
        yield break;
    }

    /// <summary>Clears the main screen to make room for the result.</summary>
    protected void ShowFinish()
    {
        if (PlayerController.isAutoPlaying)
            PlayerController.inst.autoGuideController.StopNode(false);
        UIManager.DestroyExitButton();
        CountUIDelete();
        Count2ndUIDelete();
        BattleFinishUICreate();
        UIManager.MainUIVisible = false;
    }

    protected virtual void ExitWaitStateExec()
    {
        CountUICreate();
        ShowCountTime();
        if (GetCountTimeRaw() >= 1)
            return;
        state = PvState.Non;
        ExitStart();
    }

    /// <summary>Sets the countdown by the server's clock. The client's clock only fills the time between two updates.</summary>
    protected virtual void FollowServerClock()
    {
        if (state == PvState.Playing)
            SetCountTime(Clock.Now, myRoomDetailInfo.waitTime_sec + myRoomDetailInfo.duration_sec);
        else if (state == PvState.Waiting)
            SetCountTime(Clock.Now, myRoomDetailInfo.waitTime_sec);
    }

    /// <summary>Starts the fight, after the server has started it.</summary>
    protected void StartPlaying()
    {
        state = PvState.Playing;
        SetCountTime(Clock.Now, myRoomDetailInfo.duration_sec);
        ForgetAttacks();
    }

    /// <summary>Removes attacks that were prepared before the start, so that they do not count.</summary>
    protected static void ForgetAttacks()
    {
        PlayerController.inst.attackCollisionManager.Dispose();
        GameSystem.inst.attackCollisionManager.Dispose();
        foreach (var other in SceneManager.opcManager.opcList)
            other.attackCollisionManager.Dispose();
    }

    protected override void OnCreate()
    {
        GameSystem.inst.dungeonController = this;
        UIManager.pvpPanelActive = true;
        // If the bar shows gestures, it returns to the first page of skills, since the second one lacks the basic attack.
        if (ShortCutManager.m_inst is { Mode: not ShortcutMode.Normal } bar)
            bar.ShowFirstPage();
        stageEffects = Scenes.FindComponents<PvpStageEffect>();
    }

    protected override void OnStart()
    {
        if (state == PvState.Playing)
            BattleStartUICreate();
        else if (state == PvState.Create)
            ShowTimeToStart(waitMsg);
        dispTime = Clock.Now;
    }

    protected override void OnUpdate()
    {
        if (!inst.isLogin)
        {
            Delete();
            return;
        }
        RefreshDetail();
        UpdateCreateButtonForMaxMemberDuration();
        // Nobody takes damage before the start or after the end.
        if (state != PvState.Non)
            inst.isDamageAnnul = state != PvState.Playing || isWatching;
        switch (state)
        {
            case PvState.Create: CreateStateExec(); break;
            case PvState.Waiting: WaitingStateExec(); break;
            case PvState.Stundby: StundbyStateExec(); break;
            case PvState.Playing: PlayingStateExec(); break;
            case PvState.End: EndStateExec(); break;
            case PvState.ExitWait: ExitWaitStateExec(); break;
        }
        ShowCaption();
        foreach (var effect in stageEffects)
            effect.UpdatePvState(state, GetCountTimeRaw());
    }

    protected override void OnDestroy() => UIManager.inst.mainUI?.DestroyPvpPanel();
}
