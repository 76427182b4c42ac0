/*
 * Takes a raid from arrival to exit through the states of its base class. Init chooses the first
 * state from the room's details, and ResponseNotify moves on when the server reports a start, a
 * stop or a finish. EndState then opens the exit portal, brings the reward NPC after a victory and
 * starts the countdown for leaving. It relies on m_clear and timeToLeave, which must be set before
 * the state becomes End. The server can also make the reward NPC appear through a command, without
 * going through these states.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static PvController;
using static StringTable.TableData;

/// <summary>
/// Runs a raid on the client. The fight starts as soon as a player arrives. After a victory, an NPC with the rewards appears.
/// </summary>
public sealed class UserRaidMapController : DungeonControllerSuperClass
{
    const float EXIT_WAIT_TIME = 600, FarthestGround = 1000;

    bool m_clear;
    /// <summary>
    /// Seconds until players have to leave. Init replaces the default when the raid was already
    /// over on arrival.
    /// </summary>
    float timeToLeave = EXIT_WAIT_TIME;

    public override RoomType roomType => RoomType.UserRaid;
    public override int returnEntranceNo => 1;
    public override string lossByLeaving => "";
    protected override bool isOwnPlayerLast => true;
    public override Type? returnControl => typeof(HomePointReturnControl_AutoRevive_Server);

    [ModuleInitializer]
    internal static void Register()
    {
        AddKind<UserRaidMapController>(PvpRoomMode.UserRaid);
        NetManager.AddCommand("ShowUraidReward", args =>
        {
            var place = args.Vector(0);
            // Changes place itself, so it has to run before the task receives the position.
            CommonUtilBase.AdjustHeight(ref place, FarthestGround);
            SceneManager.inst.StartTask(BringReward(args.Int(3), place, angle: 0, goesAfterwards: true));
        });
    }

    public override void RoomInfoUpdate(PvpRoomDetailInfo detail)
    {
        base.RoomInfoUpdate(detail);
        if (state == PvState.Waiting)
            StartButtonCreate();
    }

    public override void ResponseNotify(PvpNotifyType in_type)
    {
        if (in_type == PvpNotifyType.PvpNotifyType_Start)
        {
            StartPlaying();
            CountUICreate();
        }
        else if (in_type is PvpNotifyType.PvpNotifyType_Stop or PvpNotifyType.PvpNotifyType_Finish)
        {
            // Stop and Finish both end the raid, but only Finish counts as a victory and brings
            // the reward.
            m_clear = in_type == PvpNotifyType.PvpNotifyType_Finish;
            state = PvState.End;
        }
    }

    protected override IEnumerator Init(PvpRoomDetailInfo detail)
    {
        ParticipantListSet(detail);
        state = PvState.Playing;
        // Players who return after the raid has ended still get their reward.
        if (detail.finished)
        {
            // A finished raid counts as won only if somebody survived and a finishing time was
            // recorded.
            m_clear = detail.alivePlayerNum > 0 && detail.finished_time > 0;
            timeToLeave = detail.duration_sec;
            state = PvState.End;
        }
        else if (detail.waitTime_sec > 0)
        {
            state = PvState.Waiting;
            yield return PvpForceStart();
            // The state may have changed during the wait, because a start notice sets it through
            // StartPlaying. In that case the waiting time is set to 0, so that the countdown below
            // does not begin with it.
            if (state == PvState.Waiting)
                state = PvState.Create;
            else
                detail.waitTime_sec = 0;
        }
        SetCountTime(Clock.Now, detail.waitTime_sec);
        RoomInfoUpdate(detail);
    }

    protected override void PlayingStateExec()
    {
        base.PlayingStateExec();
        countLabel?.Value = GetCountDayHoursTimeText(GetCountTime());
    }

    protected override IEnumerator StartButtonExec(Action<bool> res) => AskToStart(res, PvControllerUI11, QuestMapUI1);

    protected override IEnumerator ExitButtonExec(Action<bool> res) => AskToLeave(res, QuestMapUI2, QuestMapUI3);

    protected override void ExitExec() => UserRaidUtil.ChangeMapUserRaidReception();

    protected override IEnumerator EndState()
    {
        UIManager.DestroyExitButton();
        var raid = GlobalResources.instance.userRaidData.Find(myRoomDetailInfo.raid_id);
        var last = NetManager.inst.lastEnteredInfo;
        var (field, entrance) = last.WayBack(returnEntranceNo);
        // Without a table row for the raid, the exit opens where the player stands.
        var exit = SceneManager.portalManager.AddNewMapQuestPortal(raid?.portal_pos ?? PlayerController.inst.Transform.Position, field, entrance);
        // Leads back to the exact spot the player came from, if there is a previous field;
        // otherwise the entrance decides.
        if (last.lastFieldNo > 0)
            exit.sendPosition = last.lastPosition;
        if (m_clear && raid is not null)
            yield return BringReward(myRoomDetailInfo.any_master_id, raid.reward_pos, raid.reward_rot);
        // Rounds up to whole minutes: 600 seconds shows 10, and 90 seconds shows 2.
        InformTextWindow.ShowText(StringTable.GetStringTable(QuestMapUI5, Math.Ceiling(timeToLeave / 60)), isDuplicationCheck: true);
        SetCountTime(Clock.Now, timeToLeave);
        state = PvState.ExitWait;
    }

    static IEnumerator BringReward(int uid, Vector3 place, float angle, bool goesAfterwards = false)
    {
        var row = GlobalResources.instance.npcData.Find(Constants.userRaidRewardNpcNo);
        yield return SceneManager.npcManager.AddNPCTaskUserRaidReward(npc =>
        {
            // Without an NPC there is nothing to set up, so the reward is skipped quietly.
            if (npc is null)
                return;
            npc.userRaidUID = uid;
            npc.userRaidRewardAutoDelete = goesAfterwards;
            npc.SetPositionImmediate(place, new(0, angle, 0));
        }, row, uid);
    }
}
