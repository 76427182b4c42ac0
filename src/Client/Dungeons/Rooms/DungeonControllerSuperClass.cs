using System.Collections;
using Designer;
using static NetManager;
using static PvController;

/// <summary>
/// Base class of controllers for rooms, such as dungeons or battles. It manages the room's state, its clock and its parts of the main
/// screen. The server decides when a room starts and ends; derived classes define what is shown in each state.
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

    /// <summary>Seconds for which players can look around after arriving, before the room's panels appear.</summary>
    protected const float DISP_TIME = 5;

    /// <summary>Seconds from the end of the fight until the result is shown, and seconds for which the result stays open.</summary>
    protected const float RESULTDISP_WAIT_TIME = 4, RESULT_DISP_TIME = 30;

    protected PvState state;
    protected PvpRoomDetailInfo myRoomDetailInfo;

    /// <summary>Message that tells players how long they have to wait for the start.</summary>
    protected string waitMsg = StringTable.GetStringTable(StringTable.TableData.TimeAttackControllerUI3);

    /// <summary>Time at which the player entered the room, on the engine's clock.</summary>
    protected double dispTime;

    List<PvpStageEffect> stageEffects = [];
    bool m_endStateStart;

    public abstract RoomType roomType { get; }

    public PvState GetState() => state;

    /// <summary>
    /// Prepares the room with the data that the server sent when the player entered. The loading screen stays until this is done.
    /// </summary>
    protected abstract IEnumerator Init(PvpRoomDetailInfo detail);

    /// <summary>Determines from the room's data whether the player has arrived before, during or after the fight.</summary>
    protected void BeginAsTold(PvpRoomDetailInfo detail)
    {
        myRoomDetailInfo = detail;
        state = detail.finished ? PvState.End : detail.waitTime_sec < 1 ? PvState.Playing : PvState.Create;
        SetCountTime(Clock.Now, detail.waitTime_sec);
        ParticipantListSet(detail);
        RoomInfoUpdate(detail);
        // The data is from before the map was loaded.
        RefreshDetailSoon();
    }

    /// <summary>Handles the server's notifications that the room has started, ended or been cancelled.</summary>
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

    /// <summary>Removes the room's parts of the main screen, and this controller.</summary>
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

    /// <summary>Called once after the fight. Shows the result, and then takes the player out of the room.</summary>
    protected virtual IEnumerator EndState()
    {
        yield break;
    }

    /// <summary>Hides the main screen, so that the result can be shown.</summary>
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

    /// <summary>Sets the countdown from the server's clock. The client's clock is used only between two updates.</summary>
    protected virtual void FollowServerClock()
    {
        // The server may have sent the data just before the start, while there was still time to wait.
        if (state == PvState.Playing)
            SetCountTime(Clock.Now, Math.Min(myRoomDetailInfo.waitTime_sec, 0) + myRoomDetailInfo.duration_sec);
        else if (state == PvState.Waiting)
            SetCountTime(Clock.Now, myRoomDetailInfo.waitTime_sec);
    }

    /// <summary>Starts the fight on the client after the server has started it.</summary>
    protected void StartPlaying()
    {
        state = PvState.Playing;
        SetCountTime(Clock.Now, myRoomDetailInfo.duration_sec);
        ForgetAttacks();
    }

    /// <summary>Removes attacks that players prepared before the start, so that they do not count.</summary>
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
        // Switch the shortcut bar from gestures to the first page of skills. The second page does not have the basic attack.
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
        // Nobody takes damage before the fight starts or after it has ended.
        if (state != PvState.Non)
            inst.isDamageAnnul = state != PvState.Playing || isWatching;
        switch (state)
        {
            case PvState.Create: CreateStateExec(); break;
            case PvState.Waiting: WaitingStateExec(); break;
            case PvState.Stundby: StundbyStateExec(); break;
            case PvState.Playing:
                // "Guide me" has nothing to do here, and would only interfere with the player's own attacks.
                if (!isGuided && PlayerController.isAutoGuideing)
                    PlayerController.inst.autoGuideController.StopNode(false);
                PlayingStateExec();
                break;
            case PvState.End: EndStateExec(); break;
            case PvState.ExitWait: ExitWaitStateExec(); break;
        }
        ShowCaption();
        foreach (var effect in stageEffects)
            effect.UpdatePvState(state, GetCountTimeRaw());
    }

    protected override void OnDestroy() => UIManager.inst.mainUI?.DestroyPvpPanel();
}
