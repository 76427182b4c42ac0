using System.Collections;
using System.Runtime.CompilerServices;
using RescueBoard.Ctrl;
using static PvController;
using static StringTable.TableData;

/// <summary>
/// Runs a quest's room on the client: shows the number of remaining monsters, and lets the leader ask other players for help.
/// </summary>
public sealed class QuestMapController : QuestRoomController
{
    const int EntranceOfEvents = 7;
    const double TimeToCheck = 2;

    public enum ReturnType { Forcing, Own, Participants }

    RescueRequestController? rescueRequestCtrl;
    int remainingCount, maxCount;

    /// <summary>Controller of the quest room that the player is in; null if there is none.</summary>
    public static QuestMapController? instance => Live<QuestMapController>();

    public override RoomType roomType => RoomType.QuestMap;

    public override int returnEntranceNo => m_quest is { type: QuestElement.Type.Event, isTargetSpDefeat: true } ? EntranceOfEvents : UsualEntrance;

    /// <summary>Whether players who are not in the party may join to help.</summary>
    public bool IsRescueable { get; private set; }

    /// <summary>Number of players in the room. Those who have left it are not counted, although they may return.</summary>
    public int ParticipantNum => numberOfPlayersHere;

    public override void RoomInfoUpdate(PvpRoomDetailInfo detail)
    {
        base.RoomInfoUpdate(detail);
        if (detail.isMaxMember)
            RemoveRescueButton();
    }

    public override void ReceiveEnemyCountNotify(int remainingCount, int maxCount)
    {
        this.remainingCount = remainingCount;
        this.maxCount = maxCount;
        ShowCount();
    }

    /// <summary>Takes players out of the room if they leave their party while others are in the room.</summary>
    public IEnumerator CheckReturnEntrance()
    {
        if (ParticipantNum > 1)
            yield return ReturnEntrance(ReturnType.Own);
    }

    /// <summary>Tells the player why they cannot stay in the room, and takes them out.</summary>
    public IEnumerator ReturnEntrance(ReturnType type)
    {
        UIManager.MainUIVisible = false;
        yield return OkDialog.Tell(QuestMapUI2, type switch
        {
            ReturnType.Own => QuestMapUI9,
            ReturnType.Participants => QuestMapUI10,
            _ => QuestMapUI8,
        });
        ExitStart();
    }

    protected override void OnFightBegin()
    {
        BattleStartUICreate();
        ShowCounts();
    }

    protected override void Finish(PortalController exit)
    {
        base.Finish(exit);
        RemoveRescueButton();
        BattleFinishUICreate();
    }

    protected override void OnStart()
    {
        base.OnStart();
        StartTask(CheckEntry());
    }

    protected override void WaitingStateExec()
    {
        base.WaitingStateExec();
        if (IsRescueable && IsFirst && !myRoomDetailInfo.isMaxMember && !rescueRequestCtrl.Exists())
            rescueRequestCtrl = RescueRequestController.Create(myRoomDetailInfo.room_uid);
    }

    protected override void StundbyStateExec()
    {
        base.StundbyStateExec();
        RemoveRescueButton();
    }

    protected override void PlayingStateExec()
    {
        base.PlayingStateExec();
        RemoveRescueButton();
        ShowCounts();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        RemoveRescueButton();
    }

    [ModuleInitializer]
    internal static void Register() => AddKind<QuestMapController>(PvpRoomMode.MapQuest);

    protected override IEnumerator Init(PvpRoomDetailInfo detail)
    {
        IsRescueable = GlobalResources.instance.rescueableQuestData.Find(detail.any_master_id) is not null;
        ParticipantListSet(detail);
        SetCountTime(Clock.Now, detail.waitTime_sec);
        state = detail.waitTime_sec < 1 ? PvState.Playing : PvState.Create;
        waitMsg = StringTable.GetStringTable(QuestMapUI6);
        RoomInfoUpdate(detail);
        yield break;
    }

    void ShowCounts()
    {
        CountUICreate();
        ShowCountTime();
        AutoQuestButtonCreate();
        if (count2ndObj is not null)
            return;
        Count2ndUICreate();
        ShowCount();
    }

    void ShowCount() => count2ndLabel?.Value = StringTable.GetStringTable(QuestMapUI11, remainingCount, maxCount);

    // If the quest does not allow asking for help, only members of the same party may be in the room.
    IEnumerator CheckEntry()
    {
        yield return new RealSeconds(TimeToCheck);
        if (!IsRescueable && PartyManager.inst is not { partyId: > 0 } && ParticipantNum > 1 && authorityPlayer != PlayerController.inst.playerNo)
            yield return ReturnEntrance(ReturnType.Forcing);
        else if (myRoomDetailInfo.isMaxMember && !playersWithPlace.Any(player => player.character_no == PlayerController.inst.playerNo))
            yield return ReturnEntrance(ReturnType.Participants);
    }

    void RemoveRescueButton()
    {
        if (rescueRequestCtrl.Exists())
            rescueRequestCtrl.Object.Destroy();
        rescueRequestCtrl = null;
    }
}
