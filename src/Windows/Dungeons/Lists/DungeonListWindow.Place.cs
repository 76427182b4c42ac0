using System.Collections;
using static StringTable.TableData;

namespace GELM.Dungeon;

// Players who already belong to a room are asked to go there before they can open another one.
public partial class DungeonListWindow
{
    TaskHandle? change;

    public override bool ChangeContent(CategoryInfo? prev, CategoryInfo? next)
    {
        if (change is { IsDone: false })
            return false;
        if (next is null || next.id == prev?.id || (CategoryType)next.id != CategoryType.Create)
            return base.ChangeContent(prev, next);
        change = StartTask(LazyChangeContent(prev, next));
        return false;
    }

    IEnumerator LazyChangeContent(CategoryInfo? prev, CategoryInfo next)
    {
        var hasOwn = false;
        // Keeps the window hidden until its first page is ready, because it would be empty.
        UIUtil.Visible(frameWindow, prev is not null);
        yield return OfferOwnRoom(isThere => hasOwn = isThere);
        UIUtil.Visible(frameWindow, true);
        if (!hasOwn)
            base.ChangeContent(prev, next);
        else if (prev is null)
            base.ChangeContent(prev, FindCategoryInfoById(CategoryType.Recruit));
    }

    /// <summary>
    /// Asks players who belong to a room whether to go there. The callback receives true if they opened that room themselves; they cannot
    /// open another one until it closes.
    /// </summary>
    IEnumerator OfferOwnRoom(Action<bool> dest)
    {
        PvpRoomDetailInfo room = default;
        yield return CommonUtilBase.WhileConnecting(dungeonData!.RoomInfoList(null, isForce: true));
        if (dungeonData.reserveRoomUid > 0)
            yield return CommonUtilBase.WhileConnecting(dungeonData.RoomDetailInfo(reply => room = reply, dungeonData.reserveRoomUid, isForce: true));
        var own = PlayerController.inst.playerNo;
        var joinMode = room.createPlayerNo == own ? JoinMode.Create : JoinMode.Join;
        // Guests find a waiting room in the list of rooms. A room that has begun is not listed, so they are asked here whether to return.
        var isListed = joinMode == JoinMode.Join && room.waitTime_sec > 0;
        if (room.room_uid == 0 || isListed || GlobalResources.instance.GetDungeonData(room.roomMode).Find(room.any_master_id) is not { } dungeon)
            yield break;

        // Guests may open a room of their own instead, which means that they leave the other one.
        dest(joinMode == JoinMode.Create);
        ConditionResult? obstacle = null;
        var paid = room.FindPaidInfo(own);
        // Players who belong to the room are let in even if they do not meet its conditions for newcomers.
        yield return CommonUtilBase.WhileConnecting(dungeonData.CheckCondition(result => obstacle = result, dungeon, null, joinMode, paid));
        if (obstacle is null)
            yield break;
        UIUtil.Visible(frameWindow, false);
        var name = META.FlatName(dungeon);
        if (obstacle is not ConditionResult.None)
        {
            string[] reasons = [StringTable.GetStringTable(IntegrateRoomError9, name), .. WhatElse(joinMode), META.ConditionResultText(obstacle.Value)];
            yield return OkDialog.Create(null, "", string.Join('\n', reasons));
            yield break;
        }
        var isSure = false;
        yield return YesNoDialog.Create(yes => isSure = yes, Question(name, joinMode, CostLines(dungeon, joinMode, paid)));
        if (!isSure)
            yield break;
        // Loads the list again, because the room may have closed while the player was thinking.
        yield return CommonUtilBase.WhileConnecting(dungeonData.RoomInfoList(null, isForce: true));
        if (dungeonData.reserveRoomUid == room.room_uid)
        {
            yield return RoomEntry.Enter(this, room.room_uid);
            yield break;
        }
        yield return OkDialog.Create(null, "", string.Format(StringTable.RoomHasClosed, name));
        dest(false);
    }

    // Only players who opened the room have to wait until it closes before they can open another one.
    static string[] WhatElse(JoinMode joinMode) => joinMode == JoinMode.Create ? [StringTable.GetStringTable(IntegrateRoomUI5)] : [];

    static string Question(string name, JoinMode joinMode, string[] costs)
    {
        List<string> lines = [StringTable.GetStringTable(IntegrateRoomUI4, name), .. WhatElse(joinMode)];
        if (costs.Length > 0)
            lines.AddRange(["", StringTable.GetStringTable(IntegrateRoomUI6), .. costs]);
        return string.Join('\n', lines);
    }

    // Leaves out prices that the player has already paid for this room.
    static string[] CostLines(DungeonElement dungeon, JoinMode joinMode, PvpRoomPaidInfo paid)
    {
        var cost = META.GetCost(dungeon, joinMode);
        return [.. META.CostTexts(new()
        {
            dp = paid.paid_cost_dp ? 0 : cost.dp,
            gp = paid.paid_cost_gp ? 0 : cost.gp,
            itemInfo = paid.paid_cost_item ? new() : cost.itemInfo,
        }, RoutineCampaignUtil.FindActiveCampaign(dungeon))];
    }
}
