using System.Collections;
using static PvController;
using static StringTable.TableData;

/// <summary>
/// Base class of controllers for quest rooms. They wait for the start, open an exit at the end, and take out players who stay too long.
/// </summary>
public abstract class QuestRoomController : DungeonControllerSuperClass
{
    const float EXIT_WAIT_TIME = 300;
    protected const int UsualEntrance = 6;

    float timeToLeave = EXIT_WAIT_TIME;

    /// <summary>Quest that takes place in the room; null if the table has no such quest.</summary>
    protected QuestElement? m_quest { get; private set; }

    /// <summary>Quest whose room the player is in; null if there is none.</summary>
    public static QuestElement? played => Live<QuestRoomController>()?.m_quest;

    /// <summary>Whether the fight in the quest room that the player is in has been won.</summary>
    public static bool isWon => Live<QuestRoomController>() is { state: PvState.ExitWait };

    public override int returnEntranceNo => UsualEntrance;
    public override string lossByLeaving => "";
    protected override bool isOwnPlayerLast => true;
    protected override bool isGuided => true;

    public override void RoomInfoUpdate(PvpRoomDetailInfo detail)
    {
        base.RoomInfoUpdate(detail);
        m_quest = GlobalResources.instance.questData.Find(detail.any_master_id);
        ShowGoal();
        if (state == PvState.Waiting)
            StartButtonCreate();
        // Players who were disconnected have missed the message about the end. Show them the exit as long as it is open.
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
        ShowGoal();
    }

    // Updates the main screen, which shows the goal of this room's quest, and whether it is reached.
    static void ShowGoal() => GameSystem.inst.questData.onUpdateTrackingQuest.Raise(GameSystem.inst.questData.trackingQuestId);
}
