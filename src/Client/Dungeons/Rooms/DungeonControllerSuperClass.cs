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

    protected PvState state;
    protected PvpRoomDetailInfo myRoomDetailInfo;

    /// <summary>What newcomers are told; it names the time until the start.</summary>
    protected string waitMsg = "";

    /// <summary>When the player came.</summary>
    protected double dispTime;

    List<PvpStageEffect> stageEffects = [];

    public abstract RoomType roomType { get; }

    /// <summary>The own player only watches.</summary>
    public abstract bool isWatching { get; }

    /// <summary>At which entrance of the field before those arrive who leave.</summary>
    public abstract int returnEntranceNo { get; }

    /// <summary>Names and hit points follow the sides of the room.</summary>
    public virtual bool enableNameColorChange => false;

    /// <summary>The place of a side among those of the room; -1 for none of them.</summary>
    public virtual int GetTeamIndex(GameConstants.TeamType team) => -1;

    public PvState GetState() => state;

    public virtual void ResponseNotify(PvpNotifyType in_type)
    {
    }

    public virtual void ReceiveEnemyCountNotify(int remainingCount, int maxCount)
    {
    }

    /// <summary>Takes the room's pieces from the screen, and itself.</summary>
    public virtual void Delete()
    {
        CountUIDelete();
        Count2ndUIDelete();
        Object.Active = false;
        Object.Destroy();
    }

    protected virtual void CreateStateExec()
    {
    }

    protected virtual void WaitingStateExec()
    {
    }

    protected virtual void StundbyStateExec()
    {
    }

    protected virtual void PlayingStateExec()
    {
    }

    protected virtual void EndStateExec()
    {
    }

    protected virtual void ExitWaitStateExec() => state = PvState.Non;

    protected override void OnCreate()
    {
        GameSystem.inst.dungeonController = this;
        UIManager.pvpPanelActive = true;
        ShortCutManager.m_inst?.SetNormalMode();
        stageEffects = Scenes.FindComponents<PvpStageEffect>();
    }

    protected override void OnStart()
    {
        if (state == PvState.Playing)
            BattleStartUICreate();
        else if (state == PvState.Create)
            InformTextWindow.ShowText(string.Format(waitMsg, Morvik.CommonUtil.TimeMinutesToText(GetCountTime(), includeHour: false)), isDuplicationCheck: true);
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
        foreach (var effect in stageEffects)
            effect.UpdatePvState(state, GetCountTimeRaw());
    }

    protected override void OnDestroy() => UIManager.inst.mainUI?.DestroyPvpPanel();
}
