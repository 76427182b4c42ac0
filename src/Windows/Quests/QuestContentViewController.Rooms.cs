using System.Collections;
using SystemExtension.GameNumber;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM.Quest;

// Quests that are played in a room of their own. The player creates one, or joins that of another player.
public sealed partial class QuestContentViewController
{
    void OnSelectRoomJoin(QuestInfo questInfo, PvpRoomDetailInfo? room) => StartTask(Guarded(OnSelectRoomJoinInternal(questInfo, room)));

    IEnumerator OnSelectRoomJoinInternal(QuestInfo questInfo, PvpRoomDetailInfo? room)
    {
        var obstacle = META.CheckRoomJoinCondition(questInfo, npcElement);
        var mustAccept = questInfo.acceptStatus == AcceptStatus.NoAccept;
        // Players who help in another player's room need neither the quest nor the quests before it.
        if (room is not null)
            obstacle &= ~(META.QuestCondition.NotMachShopNo | META.QuestCondition.NotClearTriggerQuest);
        else if (mustAccept)
            obstacle |= META.CheckCanAcceptCondition(questInfo, npcElement);
        if (obstacle != META.QuestCondition.None)
        {
            yield return OkDialog.Create(null, "", $"{StringTable.GetStringTable(IntegrateQuestError15)}\n\n{META.GetErrorText(obstacle)}");
            yield break;
        }
        if (room is { } chosen)
        {
            // The server lists only rooms that the player can join, and the window may have been open for a while.
            List<PvpRoomInfo> rooms = [];
            yield return CommonUtilBase.WhileConnecting(questData.SpDefeatRoomInfoList(list => rooms = list, isForce: true));
            if (!rooms.Exists(other => other.room_uid == chosen.room_uid))
            {
                yield return RefuseRoom(null);
                UpdateContent(isForce: true);
                yield break;
            }
        }
        var isAccepted = false;
        if (mustAccept && META.CheckCanAcceptCondition(questInfo, npcElement) == META.QuestCondition.None)
        {
            var isWanted = false;
            yield return ShowAcceptDialog(yes => isWanted = yes, questInfo);
            if (isWanted)
                yield return Accept(questInfo, () => isAccepted = true);
            if (!isAccepted && (isWanted || room is null))
                yield break;
        }
        var isHelper = room is not null;
        if (!isHelper)
            yield return CommonUtilBase.WhileConnecting(FindOwnRoom(own => room = own, questInfo));
        var isSure = false;
        yield return RoomEntry.AskWithPlace(yes => isSure = yes, RoomQuestion(questInfo, room, isHelper), room?.room_uid ?? 0);
        if (!isSure)
            yield break;
        yield return InstanceRoomJoin(null, questInfo, room);
        if (isAccepted)
            UpdateContent(isForce: false);
    }

    // A room that has begun is not listed any more, but players who have paid can still return to it.
    static IEnumerator FindOwnRoom(Action<PvpRoomDetailInfo?> dest, QuestInfo questInfo)
    {
        yield return questData.SpDefeatRoomInfoList(isForce: true);
        if (questData.ownSpecialDefeatRoomInfo is { } own && own.mission_no == questInfo.element.questId)
            yield return questData.RoomDetailInfo(room => dest(room.room_uid == own.room_uid ? room : null), own.room_uid, isForce: true);
    }

    /// <summary>
    /// Enters a room, or creates one for the quest. Calls back only after a failure, because entering closes this window.
    /// </summary>
    IEnumerator InstanceRoomJoin(Action<bool>? dest, QuestInfo questInfo, PvpRoomDetailInfo? room) =>
        room is { } other ? InstanceRoomJoinInternal(dest, questInfo, other) : InstanceRoomCreateInternal(dest, questInfo);

    IEnumerator InstanceRoomCreateInternal(Action<bool>? dest, QuestInfo questInfo)
    {
        var hasDp = false;
        yield return CheckDp(enough => hasDp = enough, questInfo, null);
        if (!hasDp)
            yield break;
        if (questInfo.element.type == QuestElement.Type.Raid)
        {
            var joined = MapApiResult.PACKET_RES_NG;
            yield return CommonUtilBase.WhileConnecting(META.RaidRoomJoin(answer => joined = answer, questInfo.element.questId));
            yield return joined == MapApiResult.PACKET_RES_OK ? LeaveForRoom(dest) : RefuseRoom(dest);
            yield break;
        }
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(Morvik.ServerAPI.QuestSpDefeatRoomCreate(reply => result = reply.result,
            questInfo.element.questId, questInfo.element.specialDefeatFieldNo, questInfo.campaignElement?.id ?? 0));
        if (result == GAMEAPIRESULT_OK)
            yield return CommonUtilBase.WhileConnecting(questData.SpDefeatRoomInfoList(isForce: true));
        if (result != GAMEAPIRESULT_OK || questData.reserveRoomUid < 1)
        {
            yield return RefuseRoom(dest);
            yield break;
        }
        // Companions who wait for the same quest share their room, and need not be asked.
        if (PartyManager.inst is { partyId: > 0 } && questData.ownSpecialDefeatRoomInfo is not { current_join: > 1 })
            CommonApi.ChatSay(ChatType.PARTY, StringTable.GetStringTable(IntegrateQuestUI16, FlatName(questInfo), META.FindListener(questInfo.element)?.name));
        yield return EnterRoom(dest, questData.reserveRoomUid);
    }

    IEnumerator InstanceRoomJoinInternal(Action<bool>? dest, QuestInfo questInfo, PvpRoomDetailInfo room)
    {
        var hasDp = false;
        yield return CheckDp(enough => hasDp = enough, questInfo, room);
        if (!hasDp)
            yield break;
        var result = questData.reserveRoomUid == room.room_uid ? GAMEAPIRESULT_OK : GAMEAPIRESULT_FAIL;
        if (result != GAMEAPIRESULT_OK)
            yield return CommonUtilBase.WhileConnecting(CommonApi.PvpReserveStart(answer => result = answer, room.room_uid));
        yield return result == GAMEAPIRESULT_OK ? EnterRoom(dest, room.room_uid) : RefuseRoom(dest);
    }

    IEnumerator EnterRoom(Action<bool>? dest, long uid)
    {
        CommonApi.PvpEnterMap(uid);
        return LeaveForRoom(dest);
    }

    IEnumerator LeaveForRoom(Action<bool>? dest)
    {
        yield return RoomEntry.Leave(frameWindowController);
        dest?.Invoke(false);
    }

    static IEnumerator RefuseRoom(Action<bool>? dest)
    {
        yield return OkDialog.Tell(IntegrateQuestError7);
        dest?.Invoke(false);
    }

    /// <summary>
    /// Checks whether the player has enough adventure points to enter, and passes the result to the callback. Missing points can be
    /// restored first.
    /// </summary>
    IEnumerator CheckDp(Action<bool> dest, QuestInfo questInfo, PvpRoomDetailInfo? room)
    {
        var price = HasPaid(room) ? 0 : questInfo.element.transferDP;
        for (var isRestored = true; isRestored;)
        {
            ChrStatResponsePacket? status = null;
            yield return CommonUtilBase.WhileConnecting(questData.CharStatus(reply => status = reply, isForce: true));
            if (status is not null && status.inAdventurePoint >= price)
            {
                dest(true);
                yield break;
            }
            isRestored = false;
            if (status is not null)
                yield return OnDpRecover(restored => isRestored = restored);
        }
        dest(false);
    }

    IEnumerator OnDpRecover(Action<bool> dest)
    {
        UIUtil.Visible(frameWindowController.frameWindow, false);
        yield return DpRecoverWindowController.Run(dest, isFailInDP: true);
        UIUtil.Visible(frameWindowController.frameWindow, true);
    }

    static bool HasPaid(PvpRoomDetailInfo? room) => room?.FindPaidInfo(PlayerController.inst.playerNo).paid_cost_dp ?? false;

    static string RoomQuestion(QuestInfo questInfo, PvpRoomDetailInfo? room, bool isHelper)
    {
        List<string> lines = [StringTable.GetStringTable(isHelper ? IntegrateQuestUI14 : IntegrateQuestUI13, FlatName(questInfo))];
        if (isHelper && room is { comment.Length: > 0 } other)
            lines.Add($"{StringTable.GetStringTable(IntegrateQuestLabel9)}: {Markup.Escape(other.comment)}");
        if (questInfo.element.transferDP > 0 && !HasPaid(room))
            lines.AddRange(["", $"{StringTable.GetStringTable(Common_DpCostLabel)}: {questInfo.element.transferDP.DpText()}"]);
        return string.Join('\n', lines);
    }
}
