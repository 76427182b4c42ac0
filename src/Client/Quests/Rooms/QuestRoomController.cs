using System.Collections;
using static PvController;
using static StringTable.TableData;

/// <summary>What all rooms of quests have in common: they wait for the start, end with a way out, and send home who stays.</summary>
public abstract class QuestRoomController : DungeonControllerSuperClass
{
    protected const float EXIT_WAIT_TIME = 300;
    protected const int UsualEntrance = 6;

    bool m_endStateStart;

    /// <summary>The quest that is played; none if the tables do not know it.</summary>
    protected QuestElement? m_quest { get; private set; }

    public override int returnEntranceNo => UsualEntrance;

    public override void RoomInfoUpdate(PvpRoomDetailInfo detail)
    {
        base.RoomInfoUpdate(detail);
        m_quest = GlobalResources.instance.questData.Find(detail.any_master_id);
        FollowServerClock();
        if (state == PvState.Waiting)
            StartButtonCreate();
    }

    public override void ResponseNotify(PvpNotifyType in_type)
    {
        switch (in_type)
        {
            case PvpNotifyType.PvpNotifyType_Stop:
                ExitStart();
                break;
            case PvpNotifyType.PvpNotifyType_Finish:
                state = PvState.End;
                break;
            case PvpNotifyType.PvpNotifyType_Start:
                StartPlaying();
                Begin();
                break;
        }
    }

    /// <summary>The fight begins.</summary>
    protected virtual void Begin()
    {
    }

    /// <summary>The fight is over; the way out is there.</summary>
    protected virtual void Finish(PortalController exit) => InformTextWindow.ShowText(StringTable.GetStringTable(QuestMapUI5, EXIT_WAIT_TIME / 60));

    protected override void WaitingStateExec()
    {
        ShowExitButton();
        CountUICreate();
        StartButtonCreate();
        ShowCountTime();
    }

    protected override void StundbyStateExec() => CountUIDelete();

    protected override void PlayingStateExec()
    {
        StartButtonDelete();
        ShowExitButton();
    }

    protected override void EndStateExec()
    {
        if (m_endStateStart)
            return;
        m_endStateStart = true;
        StartTask(End());
    }

    protected override IEnumerator StartButtonExec(Action<bool> res) => AskToStart(res, PvControllerUI11, QuestMapUI1);

    protected override IEnumerator ExitButtonExec(Action<bool> res) => AskToLeave(res, QuestMapUI2, QuestMapUI3);

    IEnumerator End()
    {
        UIManager.DestroyExitButton();
        yield return GameSystem.inst.questData.QuestReportReserve(null, myRoomDetailInfo.any_master_id);
        var (field, entrance) = NetManager.inst.lastEnteredInfo.lastFieldNo is > 0 and var last ? (last, returnEntranceNo)
            : (NetManager.inst.homeFieldNo, NetManager.inst.homeEntranceNo);
        var place = m_quest?.exitPortalPosition ?? GlobalResources.instance.fieldEntranceData.Find(myRoomDetailInfo.map_no, 0)?.position
            ?? PlayerController.inst.Transform.Position;
        Finish(SceneManager.portalManager.AddNewMapQuestPortal(place, field, entrance));
        SetCountTime(Clock.Now, EXIT_WAIT_TIME);
        state = PvState.ExitWait;
    }
}
