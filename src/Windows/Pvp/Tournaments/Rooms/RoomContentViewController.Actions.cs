/*
 * Runs the matching, watching and joining of battles. Act starts a handler if none is blocking;
 * matching and joining then pass through CheckLimits, while watching goes straight to a question
 * and RoomEntry. Join asks the player, reserves a place with fresh data and enters only if that
 * succeeded. The handlers read selectedCell and ownCell, which the list of battles sets.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM.OfficialTournament;

// The ways into a battle.
public abstract partial class RoomContentViewController
{
    // One thing at a time: whatever is pressed meanwhile does nothing, and the window stays.
    void Act(Func<IEnumerator> task)
    {
        // A press during a running task is dropped, not queued, so two handlers cannot both hide
        // the window or reserve a place.
        if (!taskBlockGroup.isBlocking)
            StartTask(taskBlockGroup.Blocking(nameof(RoomContentViewController), task));
    }

    IEnumerator OnClickMatchingInternal()
    {
        yield return CheckLimits(() => ShowMatchingWindow());

        IEnumerator ShowMatchingWindow()
        {
            UIUtil.Visible(frameWindowController.frameWindow, false);
            yield return Until.Gone(MatchingWindow.Create(tournamentData));
            UIUtil.Visible(frameWindowController.frameWindow, true);
        }
    }

    // Whoever only looks on needs no place.
    IEnumerator OnClickWatchingButtonInternal()
    {
        if (selectedCell is not { room: var room })
            yield break;
        var isGoing = false;
        yield return YesNoDialog.Create(answer => isGoing = answer, GetStringTable(OfficialPvPRoomUI14), GetStringTable(OfficialPvPRoomUI15));
        if (isGoing)
            yield return RoomEntry.Enter(frameWindowController, room.room_uid);
    }

    IEnumerator OnClickJoinButtonInternal()
    {
        // Joining needs the chosen row to be that of the player's own team; any other row ends
        // here without a message.
        if (selectedCell is not { room: var room } || selectedCell != ownCell)
            yield break;
        yield return CheckLimits(() => Join(room.room_uid));
    }

    IEnumerator CheckLimits(Func<IEnumerator> next)
    {
        // Stays false if no answer comes, which counts as a refusal. The next step is passed as a
        // function, so it is not even created unless it is allowed.
        var isAllowed = false;
        yield return CommonUtilBase.WhileConnecting(tournamentData.CanJoin(answer => isAllowed = answer));
        yield return isAllowed ? next() : OkDialog.Tell(Common_Confirm_Title, OfficialPvMenuUI21);
    }

    IEnumerator Join(long uid)
    {
        var isGoing = false;
        yield return YesNoDialog.Create(answer => isGoing = answer, GetStringTable(OfficialPvPRoomUI14), GetStringTable(OfficialPvPRoomUI16));
        if (!isGoing)
            yield break;
        // Starts as a failure, so each early exit of Reserve leads to a dialog and not into the
        // battle.
        var (result, isFull) = (GAMEAPIRESULT_FAIL, false);
        yield return CommonUtilBase.WhileConnecting(Reserve());
        if (result == GAMEAPIRESULT_OK)
            yield return RoomEntry.Enter(frameWindowController, uid);
        else
            yield return OkDialog.Tell(OfficialPvPRoomUI14, isFull ? OfficialPvPRoomUI21 : OfficialPvPRoomUI22);

        // Others may have come meanwhile.
        IEnumerator Reserve()
        {
            PvpRoomDetailInfo? room = null;
            yield return tournamentData.RoomDetail(reply => room = reply?.info, uid, forceUpdate: true);
            if (room is not { } now || OwnSideOf(now) is null)
                yield break;
            // Someone who already has a place is never turned away as surplus, even if the team's
            // side is full.
            isFull = !IsInside(now) && !HasFreePlace(now);
            if (IsInside(now))
                result = GAMEAPIRESULT_OK;
            else if (!isFull)
                yield return CommonApi.PvpReserveStart(answer => result = answer, uid);
        }
    }
}
