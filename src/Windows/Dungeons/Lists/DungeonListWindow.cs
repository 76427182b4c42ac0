using System.Collections;
using SystemExtension.String;
using static StringTable.TableData;

namespace GELM.Dungeon;

/// <summary>What somebody who keeps dungeons offers: to open a room, or to join one of other players.</summary>
public sealed class DungeonListWindow : FrameWindowController
{
    public enum CategoryType { Description, Recruit, Create, Ranking }

    DungeonData? dungeonData;

    public override string frameTitle => dungeonData?.npcElement.name.ToFlatText(nonBreak: true) ?? "";

    public static DungeonListWindow Create() => Create<DungeonListWindow>(navi: null);

    public void UpdateContent(NPCElement npcElement)
    {
        dungeonData ??= DungeonData.Create(npcElement, Object);
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        ClearCategory();
        if (META.GetDungeonDescriptionText(npcElement).Length > 0)
            AddTab(CategoryType.Description, IntegrateRoomCategory1, "menu-help");
        AddTab(CategoryType.Create, IntegrateRoomCategory3, "menu-map");
        AddTab(CategoryType.Recruit, IntegrateRoomCategory2, "menu-party");
        if (dungeonData.roomMode is PvpRoomMode.TechnicalBattle or PvpRoomMode.Defense)
            AddTab(CategoryType.Ranking, IntegrateRoomCategory9, "menu-ranking");
        SelectCategoryById(CategoryType.Create);
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => (CategoryType)info.id switch
    {
        CategoryType.Description => UIUtil.CreateUI<DescTextContentView>("GELM/Dungeon/DungeonDescContentView"),
        CategoryType.Create => RoomListContentViewController.CreateController.Create().contentView,
        CategoryType.Recruit => RoomListContentViewController.JoinController.Create().contentView,
        CategoryType.Ranking => RankingListContentViewController.Create().contentView,
        _ => null,
    };

    public override void OnStartContent(CategoryInfo info)
    {
        if (info.contentViewController is RoomListContentViewController list)
            list.UpdateContent(dungeonData!);
        else if (info.contentViewController is RankingListContentViewController rankings)
            rankings.UpdateContent(dungeonData!);
        else if (info.contentView is DescTextContentView page)
            Describe(page, dungeonData!.npcElement);
    }

    void AddTab(CategoryType id, StringTable.TableData name, string icon) =>
        AddCategory(id, StringTable.GetStringTable(name), "", dungeonData!.windowName).categoryView.SetIcon(icon);

    static void Describe(DescTextContentView page, NPCElement npcElement)
    {
        var attention = META.GetDungeonAttentionText(npcElement);
        page.descText.Value = META.GetDungeonDescriptionText(npcElement);
        page.attentionText.Value = attention;
        page.attentionText.Object.Active = attention.Length > 0;
    }

    // A player with a place in a room is asked whether to go there before opening another one.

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
        // Without a page there is nothing to see yet.
        UIUtil.Visible(frameWindow, prev is not null);
        yield return OfferOwnRoom(isThere => hasOwn = isThere);
        UIUtil.Visible(frameWindow, true);
        if (!hasOwn)
            base.ChangeContent(prev, next);
        else if (prev is null)
            base.ChangeContent(prev, FindCategoryInfoById(CategoryType.Recruit));
    }

    /// <summary>Calls back if there is such a room, and the player does not go there.</summary>
    IEnumerator OfferOwnRoom(Action<bool> dest)
    {
        PvpRoomDetailInfo room = default;
        yield return CommonUtilBase.WhileConnecting(dungeonData!.RoomInfoList(null, isForce: true));
        if (dungeonData.reserveRoomUid > 0)
            yield return CommonUtilBase.WhileConnecting(dungeonData.RoomDetailInfo(reply => room = reply, dungeonData.reserveRoomUid, isForce: true));
        var own = PlayerController.inst.playerNo;
        var joinMode = room.createPlayerNo == own ? JoinMode.Create : JoinMode.Join;
        // A guest finds a room that waits in the list; back into one that has begun there is only this way.
        var isListed = joinMode == JoinMode.Join && room.waitTime_sec > 0;
        if (room.room_uid == 0 || isListed || GlobalResources.instance.GetDungeonData(room.roomMode).Find(room.any_master_id) is not { } dungeon)
            yield break;

        dest(true);
        ConditionResult? obstacle = null;
        var paid = room.FindPaidInfo(own);
        yield return CommonUtilBase.WhileConnecting(dungeonData.CheckCondition(result => obstacle = result, dungeon, room, joinMode, paid));
        if (obstacle is null)
            yield break;
        UIUtil.Visible(frameWindow, false);
        var name = META.FlatName(dungeon);
        if (obstacle is not ConditionResult.None)
        {
            yield return OkDialog.Create(null, "", string.Join('\n',
                StringTable.GetStringTable(IntegrateRoomError9, name), StringTable.GetStringTable(IntegrateRoomUI5), META.ConditionResultText(obstacle.Value)));
            yield break;
        }
        var isSure = false;
        yield return YesNoDialog.Create(yes => isSure = yes, Question(name, CostLines(dungeon, joinMode, paid)));
        if (isSure)
            yield return RoomEntry.Enter(this, room.room_uid);
    }

    static string Question(string name, string[] costs)
    {
        List<string> lines = [StringTable.GetStringTable(IntegrateRoomUI4, name), StringTable.GetStringTable(IntegrateRoomUI5)];
        if (costs.Length > 0)
            lines.AddRange(["", StringTable.GetStringTable(IntegrateRoomUI6), .. costs]);
        return string.Join('\n', lines);
    }

    // What is paid already is not asked for again.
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
