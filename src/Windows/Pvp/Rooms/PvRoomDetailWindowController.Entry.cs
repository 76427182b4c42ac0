using System.Collections;
using static DialogBase.BackgroundType;
using static ServerApiResult;
using static StringTable.TableData;

// Joining and leaving a room, entering its arena, and watching.
public sealed partial class PvRoomDetailWindowController
{
    bool HasPlace => Array.Exists(_roomDetailInfo.playerInfoS ?? [], player => player.character_no == PlayerController.inst.playerNo);

    bool IsNearlyOver => _roomDetailInfo.finished || _roomDetailInfo.duration_sec + _roomDetailInfo.waitTime_sec <= RoomEnd_ThresholdTime;

    IEnumerator EntryCancel()
    {
        var isDone = false;
        yield return PvEntryUtility.EntryCancel(done => isDone = done, _roomDetailInfo.room_uid);
        if (isDone)
            ShutDown();
    }

    IEnumerator Entry(bool confirmFieldIn)
    {
        var mayGoOn = true;
        if (_roomDetailInfo.autoMakePvPRoomID >= 1)
            yield return PvEntryUtility.CheckAutoCreateSupportCh(answer => mayGoOn = answer, PvRoomNpcContext.globalParam.npcElement);
        if (!mayGoOn)
            yield break;
        if (IsNearlyOver)
        {
            yield return PvEntryUtility.Tell(PvRoomDetailUI29, PvRoomDetailUI30);
            yield break;
        }
        yield return PvEntryUtility.CheckPassword(answer => mayGoOn = answer, _roomDetailInfo);
        if (!mayGoOn)
            yield break;
        if (_roomDetailInfo.rule.IsGvG())
        {
            var isFull = false;
            yield return PvController.IsGuildMemberJoinCount(answer => isFull = answer, _roomDetailInfo);
            if (isFull)
            {
                yield return PvEntryUtility.Tell(PvRoomDetailUI29, PvRoomDetailUI31);
                yield break;
            }
        }
        mayGoOn = false;
        yield return PlaceAtStake.Ask(answer => mayGoOn = answer, _roomDetailInfo.room_uid);
        if (!mayGoOn)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.PvpReserveStart(answer => result = answer, _roomDetailInfo.room_uid));
        if (result != GAMEAPIRESULT_OK)
        {
            PvEntryUtility.Tell(PvRoomDetailUI18, PvRoomDetailUI19);
            ShutDown();
            yield break;
        }
        var isGoing = !confirmFieldIn;
        if (confirmFieldIn)
            yield return YesNoDialog.Create(yes => isGoing = yes, Text(PvRoomDetailUI18), Text(PvRoomDetailUI25), None);
        if (isGoing)
            yield return FieldIn();
        else
            ShutDown();
    }

    // Checks the player's gear again, because players may have changed it after joining.
    IEnumerator GoIn() => PvEntryUtility.CheckGear(_roomDetailInfo, equipListResponse, inventoryInfoList ?? []) ? FieldIn()
        : OkDialog.ShowDialog(null, Text(PvRoomDetailUI8), StringTable.GearNotForRoom, None);

    IEnumerator EntryWatching()
    {
        var mayGoOn = false;
        yield return PvEntryUtility.CheckPassword(answer => mayGoOn = answer, _roomDetailInfo);
        if (mayGoOn)
            yield return YesNoDialog.Create(yes => mayGoOn = yes, Text(PvRoomSearchUI44), Text(PvRoomSearchUI45), None);
        if (mayGoOn)
            yield return FieldIn(isWatching: true);
    }

    // Enters the arena of the room. If the battle has begun without the player, a message says so, because they would arrive as a
    // spectator.
    IEnumerator FieldIn(bool isWatching = false)
    {
        yield return CommonUtilBase.WhileConnecting(RoomInfoUpdate());
        if (!_existRoom)
            PvEntryUtility.Tell(PvRoomDetailUI16, PvRoomDetailUI17, InvisibleButton);
        else if (isWatching || HasPlace)
            CommonApi.PvpEnterMap(_roomDetailInfo.room_uid);
        else
            OkDialog.Create(null, Text(PvRoomDetailUI16), StringTable.BegunWithoutYou, InvisibleButton);
        ShutDown();
    }
}
