using System.Collections;
using System.Runtime.CompilerServices;
using GELM.Dungeon;
using static PvController;
using static StringTable.TableData;

/// <summary>Runs a room of a score event: shows the time, and afterwards what it brought.</summary>
public sealed class TotalPointRankingController : DungeonControllerSuperClass
{
    bool m_endStateStart;

    /// <summary>The room in which the player is, if it is one of these.</summary>
    public static TotalPointRankingController? Inst => Live<TotalPointRankingController>();

    /// <summary>Opens the window that tells how it went.</summary>
    public static Func<TotalPointRankingEventRoomElement?, SceneObject?> openResult { get; set; } = _ =>
    {
        NotOpenYet.Tell("the result of a score event");
        return null;
    };

    /// <summary>What the tables say of the room; nothing if they do not know it.</summary>
    public TotalPointRankingEventRoomElement? roomElement => GlobalResources.instance.totalPointRankingEventRoomData.Find(myRoomDetailInfo.any_master_id);

    public override RoomType roomType => RoomType.TotalPointRanking;
    public override bool enableNameColorChange => false;
    public override int returnEntranceNo => GameConstants.GetDungeonEntranceNo();
    public override Type returnControl => typeof(HomePointReturnControl_AutoRevive_Server);
    protected override bool isMemberDisp => myRoomDetailInfo.maximum_join > 1;

    [ModuleInitializer]
    internal static void Register() => AddKind<TotalPointRankingController>(PvpRoomMode.TotalPointRanking);

    public override void RoomInfoUpdate(PvpRoomDetailInfo detail)
    {
        base.RoomInfoUpdate(detail);
        FollowServerClock();
    }

    public override void ResponseNotify(PvpNotifyType in_type)
    {
        switch (in_type)
        {
            case PvpNotifyType.PvpNotifyType_Start:
                StartPlaying();
                BattleStartUICreate();
                CountUICreate();
                break;
            case PvpNotifyType.PvpNotifyType_Finish:
                state = PvState.End;
                break;
            case PvpNotifyType.PvpNotifyType_Stop:
                ExitStart();
                break;
        }
    }

    protected override IEnumerator Init(PvpRoomDetailInfo detail)
    {
        myRoomDetailInfo = detail;
        waitMsg = StringTable.GetStringTable(TotalPointRankingEventWaitUI1);
        state = detail.finished ? PvState.End : detail.waitTime_sec < 1 ? PvState.Playing : PvState.Create;
        SetCountTime(Clock.Now, detail.waitTime_sec);
        ParticipantListSet(detail);
        RoomInfoUpdate(detail);
        yield break;
    }

    protected override void ParticipantListSet(PvpRoomDetailInfo detail)
    {
        base.ParticipantListSet(detail);
        if (NetManager.inst.instRoomAuthorityPlayerNo is not 0 and var leader)
            authorityPlayer = leader;
        NetManager.inst.instRoomAuthorityPlayerNo = 0;
    }

    protected override void WaitingStateExec()
    {
        ShowExitButton();
        CountUICreate();
        StartButtonCreate();
        countLabel?.Value = GetCountTimeMinutesText(GetCountTime(), includeHour: false);
    }

    protected override void StundbyStateExec() => CountUIDelete();

    protected override void PlayingStateExec()
    {
        StartButtonDelete();
        ShowExitButton();
        CountUICreate();
        AutoHuntButtonCreate();
        countLabel?.Value = META.SecTimeText_mmss(GetCountTime());
    }

    protected override void EndStateExec()
    {
        if (m_endStateStart)
            return;
        m_endStateStart = true;
        StartTask(End());
    }

    protected override IEnumerator StartButtonExec(Action<bool> res) => AskToStart(res, PvControllerUI11, DefenseUI83);
    protected override IEnumerator ExitButtonExec(Action<bool> res) => AskToLeave(res, TechBattleMapUI2, DefenseUI81);

    IEnumerator End()
    {
        if (PlayerController.isAutoPlaying)
            PlayerController.inst.autoGuideController.StopNode(false);
        UIManager.DestroyExitButton();
        BattleFinishUICreate();
        UIManager.MainUIVisible = false;
        var window = openResult(roomElement);
        yield return new Until(() => !window.Exists());
        ExitStart();
    }
}
