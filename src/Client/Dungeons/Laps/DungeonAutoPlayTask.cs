using System.Collections;
using System.Runtime.CompilerServices;
using Morvik.Context.PlayerPrefsService;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM.Dungeon;

/// <summary>Repeats a dungeon automatically until the player stops or can no longer pay for another run.</summary>
public static class DungeonAutoPlayTask
{
    static TaskHandle? rounds;

    static ConstData Constants => GlobalResources.instance.constData;

    [ModuleInitializer]
    internal static void Register()
    {
        ArrivalSteps.Add(ArrivalSteps.Turn.Laps, _ => Start());
        // The login after a lost connection starts this task again. Two of them would take the player to the next room twice.
        NetManager.Interrupted += () => rounds?.Stop();
    }

    static IEnumerator Start()
    {
        yield return rounds = NetManager.inst.StartTask(Run());
    }

    static IEnumerator Run()
    {
        // Do nothing if the player is still in the dungeon, because the current run is not over.
        if (NetManager.inst.channelFieldNo >= FieldElement.FirstPrivateNo || GameSystem.inst.dungeonController is not null)
            yield break;
        var goesOn = false;
        if (IsDue && FindKeeper() is { } found)
        {
            var model = DungeonData.Create(found.keeper);
            try
            {
                yield return PlayAgain(entered => goesOn = entered, model, found.dungeon);
            }
            finally
            {
                model.Object.Destroy();
            }
        }
        // After a lost connection this is not reached, so the remaining runs are kept.
        if (!goesOn && DungeonAutoPlayConfig.isPlay)
            DungeonAutoPlayConfig.Reset();
    }

    static bool IsDue => DungeonAutoPlayConfig.isPlay && DungeonAutoPlayConfig.validReplay && DungeonAutoPlayConfig.lastRoomUid > 0
        && DungeonAutoPlayConfig.startFieldNo == NetManager.inst.channelFieldNo;

    static (DungeonElement dungeon, NPCElement keeper)? FindKeeper()
    {
        var mode = DungeonAutoPlayConfig.dungeonType;
        var tables = GlobalResources.instance;
        return tables.GetDungeonData(mode).Find(DungeonAutoPlayConfig.dungeonNo) is { } dungeon
            && tables.npcData.Find(npc => npc.npcType == META.NpcType(mode) && npc.ContainShopNo(dungeon.shopNo)) is { } keeper ? (dungeon, keeper) : null;
    }

    static IEnumerator PlayAgain(Action<bool> dest, DungeonData model, DungeonElement dungeon)
    {
        var isLeader = DungeonAutoPlayConfig.ownerPlayerNo == PlayerController.inst.playerNo;
        var isGoing = false;
        yield return META.CheckValidAndAbort(isOpen => isGoing = isOpen, model.npcElement, dungeon, isLeader ? JoinMode.Create : JoinMode.Join);
        if (!isGoing)
            yield break;
        PlayerController.inst.DoIdling();
        SceneManager.invalidGamePlay = true;
        WindowDialog? notice = null;
        try
        {
            var message = $"{GetStringTable(IntegrateRoomAuto2)}\n{GetStringTable(IntegrateRoomAuto10, DungeonAutoPlayConfig.replayCount)}";
            yield return MenuIconExec.TransportCountDownDialog(isOn => isGoing = isOn, message, Constants.dungeonAutoReplayWaitTime);
            if (!isGoing)
                yield break;
            notice = WindowDialog.Create("", GetStringTable(IntegrateRoomAuto3), DialogBase.BackgroundType.Tint);
            PvpRoomDetailInfo? room = null;
            yield return isLeader
                ? OpenRoom(found => room = found, model, dungeon, notice)
                : FindRoom(found => room = found, model, dungeon, notice);
            if (room is not { } next)
                yield break;
            var result = GAMEAPIRESULT_FAIL;
            yield return CommonApi.PvpReserveStart(answer => result = answer, next.room_uid);
            if (result == GAMEAPIRESULT_OK)
            {
                dest(true);
                DungeonAutoPlayConfig.replayCount--;
                DungeonAutoPlayConfig.Save(next);
                CommonApi.PvpEnterMap(next.room_uid);
                var deadline = new RealSeconds(GameConstants.TravelPatience);
                yield return new Until(() => deadline.IsDone || NetManager.inst.isLoginWorking);
                if (NetManager.inst.isLoginWorking)
                    yield break;
            }
            // The room is full or has started meanwhile. The server refuses to give the player a place, or does not answer at the door.
            dest(false);
            yield return Fail(notice, GetStringTable(IntegrateQuestError7));
        }
        finally
        {
            if (notice.Exists())
                notice.Object.Destroy();
            // Enable the controls, unless the player is moving to another map. In that case, they are enabled on arrival.
            if (!NetManager.inst.isLoginWorking)
                SceneManager.invalidGamePlay = false;
        }
    }

    // The leader opens a new room, and finds it in the list as the room in which they have a reserved place.
    static IEnumerator OpenRoom(Action<PvpRoomDetailInfo?> dest, DungeonData model, DungeonElement dungeon, WindowDialog notice)
    {
        var isReady = false;
        yield return CheckCondition(answer => isReady = answer, model, dungeon, null, notice);
        if (!isReady)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        var style = DungeonAutoPlayConfig.recruitStyle;
        var left = DungeonAutoPlayConfig.replayCount - 1;
        yield return model.CreateInstanceRoom(reply => result = reply.result, dungeon, RoutineCampaignUtil.FindActiveCampaign(dungeon),
            style, "", left > 0, left, isFirstCreate: false, Constants.dungeonAutoWaitStartTime);
        if (result == GAMEAPIRESULT_OK)
            yield return model.RoomInfoList(null, isForce: true);
        if (result != GAMEAPIRESULT_OK || model.reserveRoomUid < 1)
        {
            yield return Fail(notice, GetStringTable(IntegrateRoomAuto4));
            yield break;
        }
        META.SendRoomCreateNotification(style, dungeon, model.npcElement);
        yield return model.RoomDetailInfo(room => dest(room), model.reserveRoomUid, isForce: true);
    }

    // Wait for the leader's new room, because the leader may still be leaving the previous one.
    static IEnumerator FindRoom(Action<PvpRoomDetailInfo?> dest, DungeonData model, DungeonElement dungeon, WindowDialog notice)
    {
        PvpRoomDetailInfo? room = null;
        notice.SetMessage(GetStringTable(IntegrateRoomAuto5));
        var deadline = Clock.Real + Constants.dungeonAutoWaitStartTime;
        while (room is null && Clock.Real < deadline)
        {
            yield return new RealSeconds(1);
            yield return LookForRoom(found => room = found, model, dungeon.id);
        }
        if (room is null)
        {
            yield return Fail(notice, GetStringTable(IntegrateRoomAuto6));
            yield break;
        }
        var isReady = false;
        yield return CheckCondition(answer => isReady = answer, model, dungeon, room, notice);
        if (!isReady)
            yield break;
        yield return new RealSeconds(Constants.dungeonAutoJoinWaitTime);
        dest(room);
    }

    // Search the list from its end, where the newest rooms are.
    static IEnumerator LookForRoom(Action<PvpRoomDetailInfo> dest, DungeonData model, int dungeonNo)
    {
        List<PvpRoomInfo> rooms = [];
        yield return model.RoomInfoList(list => rooms = list, isForce: true);
        var leader = DungeonAutoPlayConfig.ownerPlayerNo;
        var former = DungeonAutoPlayConfig.lastRoomUid;
        foreach (var room in rooms.Where(room => room.room_uid != former && room.waitTime_sec > 0 && room.mission_no == dungeonNo).Reverse())
        {
            PvpRoomDetailInfo detail = default;
            yield return model.RoomDetailInfo(reply => detail = reply, room.room_uid, isForce: true);
            if (detail.room_uid < 1 || detail.createPlayerNo != leader || detail.playerInfoS?.Any(player => player.character_no == leader) is not true)
                continue;
            dest(detail);
            yield break;
        }
    }

    /// <summary>
    /// Checks whether the player may enter the next run, and passes the answer to the callback. Restores missing DP if possible.
    /// </summary>
    static IEnumerator CheckCondition(Action<bool> dest, DungeonData model, DungeonElement dungeon, PvpRoomDetailInfo? room, WindowDialog notice)
    {
        var joinMode = room is null ? JoinMode.Create : JoinMode.Join;
        ConditionResult? result = null;
        yield return model.CheckCondition(found => result = found, dungeon, room, joinMode);
        if (result == ConditionResult.NotEnoughDp)
            yield return DpRemedies.RestoreForOne(isRestored => result = isRestored ? ConditionResult.None : result, model, dungeon, joinMode);
        dest(result == ConditionResult.None);
        if (result is { } obstacle and not ConditionResult.None)
            yield return Fail(notice, $"{GetStringTable(IntegrateRoomAuto1)}\n{META.ConditionResultText(obstacle)}");
    }

    static OkDialog Fail(WindowDialog notice, string reason)
    {
        notice.Object.Destroy();
        return OkDialog.Create(null, "", reason);
    }
}
