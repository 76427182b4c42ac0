using System.Collections;
using static PvController;
using static StringTable.TableData;

/// <summary>Base of all quest rooms: they wait for the start, open an exit at the end, and send home those who stay.</summary>
public abstract class QuestRoomController : DungeonControllerSuperClass
{
    const float EXIT_WAIT_TIME = 300;
    protected const int UsualEntrance = 6;

    float timeToLeave = EXIT_WAIT_TIME;

    /// <summary>Quest that is played in the room; null if the tables do not contain it.</summary>
    protected QuestElement? m_quest { get; private set; }

    /// <summary>Quest that the player is playing in a room; null elsewhere.</summary>
    public static QuestElement? played => Live<QuestRoomController>()?.m_quest;

    public override int returnEntranceNo => UsualEntrance;
    public override string lossByLeaving => "";
    protected override bool isOwnPlayerLast => true;

    public override void RoomInfoUpdate(PvpRoomDetailInfo detail)
    {
        base.RoomInfoUpdate(detail);
        m_quest = GlobalResources.instance.questData.Find(detail.any_master_id);
        // Updates the main screen, which shows the goal of the quest in this room.
        GameSystem.inst.questData.onUpdateTrackingQuest.Raise(GameSystem.inst.questData.trackingQuestId);
        if (state == PvState.Waiting)
            StartButtonCreate();
        // Players who lost the connection have missed the message about the end. They find the exit too, as long as it is open.
        if (state == PvState.Playing && detail is { finished: true, finished_time: > 0 })
        {
            timeToLeave = Math.Min(timeToLeave, detail.duration_sec);
            state = PvState.End;
        }
    }

    /// <summary>Called when the fight is over and the exit has appeared.</summary>
    protected virtual void Finish(PortalController exit) => InformTextWindow.ShowText(StringTable.GetStringTable(QuestMapUI5, Math.Ceiling(timeToLeave / 60)));

    protected override void PlayingStateExec()
    {
        StartButtonDelete();
        ShowExitButton();
    }

    protected override IEnumerator StartButtonExec(Action<bool> res) => AskToStart(res, PvControllerUI11, QuestMapUI1);

    protected override IEnumerator ExitButtonExec(Action<bool> res) => AskToLeave(res, QuestMapUI2, QuestMapUI3);

    protected override IEnumerator EndState()
    {
        UIManager.DestroyExitButton();
        yield return GameSystem.inst.questData.QuestReportReserve(null, myRoomDetailInfo.any_master_id);
        var (field, entrance) = NetManager.inst.lastEnteredInfo.WayBack(returnEntranceNo);
        var place = m_quest?.exitPortalPosition ?? GlobalResources.instance.fieldEntranceData.Find(myRoomDetailInfo.map_no, 0)?.position
            ?? PlayerController.inst.Transform.Position;
        Finish(SceneManager.portalManager.AddNewMapQuestPortal(place, field, entrance));
        SetCountTime(Clock.Now, timeToLeave);
        state = PvState.ExitWait;
    }
}
