using System.Collections;
using Designer;
using static NetManager;
using static PvController;

/// <summary>
/// Runs the room in which the own character is: its states and its clock, and what of it lies on the main screen. The server
/// decides when a room begins and ends; each kind of room says what it shows in each state.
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

    /// <summary>Seconds in which those who have just come may look around.</summary>
    protected const float DISP_TIME = 5;

    /// <summary>Seconds from the end until its result is shown, and how long that stays.</summary>
    protected const float RESULTDISP_WAIT_TIME = 4, RESULT_DISP_TIME = 30;

    protected PvState state;
    protected PvpRoomDetailInfo myRoomDetailInfo;

    /// <summary>What newcomers are told; it names the time until the start.</summary>
    protected string waitMsg = StringTable.GetStringTable(StringTable.TableData.TimeAttackControllerUI3);

    /// <summary>When the player came.</summary>
    protected double dispTime;

    List<PvpStageEffect> stageEffects = [];
    bool m_endStateStart;

    public abstract RoomType roomType { get; }

    public PvState GetState() => state;

    /// <summary>Begins with what was known of the room at the entry; the login waits for it.</summary>
    protected abstract IEnumerator Init(PvpRoomDetailInfo detail);

    /// <summary>Begins with what was known at the entry: before the fight, in it or after it.</summary>
    protected void BeginAsTold(PvpRoomDetailInfo detail)
    {
        myRoomDetailInfo = detail;
        state = detail.finished ? PvState.End : detail.waitTime_sec < 1 ? PvState.Playing : PvState.Create;
        SetCountTime(Clock.Now, detail.waitTime_sec);
        ParticipantListSet(detail);
        RoomInfoUpdate(detail);
    }

    /// <summary>The server begins the room, ends it or calls it off.</summary>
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

    /// <summary>Takes the room's pieces from the screen, and itself.</summary>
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

    /// <summary>Happens once after the fight: shows what it brought, and lets the player out.</summary>
    protected virtual IEnumerator EndState()
    {
        yield break;
    }

    /// <summary>Clears the screen for the result.</summary>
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

    /// <summary>Follows the server's clock; the own one only fills the time until its next news.</summary>
    protected virtual void FollowServerClock()
    {
        if (state == PvState.Playing)
            SetCountTime(Clock.Now, myRoomDetailInfo.waitTime_sec + myRoomDetailInfo.duration_sec);
        else if (state == PvState.Waiting)
            SetCountTime(Clock.Now, myRoomDetailInfo.waitTime_sec);
    }

    /// <summary>The server has let the fight begin.</summary>
    protected void StartPlaying()
    {
        state = PvState.Playing;
        SetCountTime(Clock.Now, myRoomDetailInfo.duration_sec);
        ForgetAttacks();
    }

    /// <summary>No blow that was prepared before the start may count.</summary>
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
        // Behind the second page of the gestures lies that of the skills, without the usual blow.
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
        // Nobody is hurt before the start and after the end.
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
