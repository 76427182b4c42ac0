using System.Collections;
using static StringTable.TableData;

namespace GELM.Dungeon;

/// <summary>The window of one dungeon. The first page lets the player enter, the others show rewards and missions.</summary>
public abstract class DungeonDetailWindow : FrameWindowController
{
    public enum CategoryType
    {
        CreateDetail, JoinDetail, ApproveEquip, DropReward, ClearReward, TechnicalRankingReward, DefenseRankingReward, Mission, BattleWayRankingReward,
    }

    int[] dungeonDropItemNos = [];

    protected DungeonData dungeonData { get; private set; } = null!;
    protected DungeonElement dungeonElement { get; private set; } = null!;

    public override string frameTitle => dungeonElement is null ? "" : META.FlatName(dungeonElement);

    /// <summary>The first page, which describes the dungeon and lets the player enter.</summary>
    protected abstract CategoryType detail { get; }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => (CategoryType)info.id switch
    {
        CategoryType.CreateDetail => RoomDetailContentViewController.CreateController.Create().contentView,
        CategoryType.JoinDetail => RoomDetailContentViewController.JoinController.Create().contentView,
        CategoryType.ClearReward => ClearRewardContentViewController.Create().contentView,
        CategoryType.BattleWayRankingReward => RankingRewardContentViewController.BattleWayController.Create().contentView,
        CategoryType.TechnicalRankingReward => RankingRewardContentViewController.TechnicalController.Create().contentView,
        CategoryType.DefenseRankingReward => RankingRewardContentViewController.DefenseController.Create().contentView,
        CategoryType.Mission => DefenseMissionContentViewController.Create().contentView,
        _ => null,
    };

    public override void OnStartContent(CategoryInfo info)
    {
        if (info.contentViewController is ClearRewardContentViewController ranks)
            ranks.UpdateContent(dungeonElement);
        else if (info.contentViewController is RankingRewardContentViewController places)
            places.UpdateContent(dungeonElement);
        else if (info.contentViewController is DefenseMissionContentViewController missions)
            missions.UpdateContent(dungeonElement);
    }

    protected void UpdateContentInternal(DungeonData dungeonData, DungeonElement dungeonElement)
    {
        this.dungeonData = dungeonData;
        this.dungeonElement = dungeonElement;
        StartTask(AddTabs());
    }

    IEnumerator AddTabs()
    {
        yield return CommonUtilBase.WhileConnecting(dungeonData.DungeonDropItemInfo(items => dungeonDropItemNos = items, dungeonElement.id, isForce: false));
        AddCategory(detail, StringTable.GetStringTable(IntegrateRoomCategory7), "", dungeonData.windowName).categoryView.SetIcon("menu-map");
        if (dungeonElement.hasEntryApproveEquip)
            AddItems(CategoryType.ApproveEquip, IntegrateRoomCategory8, "menu-equipment", dungeonElement.entryApproveEquipItemNos);
        if (dungeonDropItemNos.Length > 0)
            AddItems(CategoryType.DropReward, IntegrateRoomCategory4, "menu-bag", dungeonDropItemNos);
        AddRewards(CategoryType.ClearReward, IntegrateRoomCategory5, "medal-2", ClearRewardContentViewController.Find(dungeonElement).Count > 0);
        AddRewards(CategoryType.BattleWayRankingReward, IntegrateRoomCategory11, "medal-1", RankingRewardContentViewController.BattleWayController.Find(dungeonElement) is not null);
        AddRewards(CategoryType.TechnicalRankingReward, IntegrateRoomCategory10, "medal-1", RankingRewardContentViewController.TechnicalController.Find(dungeonElement) is not null);
        AddRewards(CategoryType.DefenseRankingReward, IntegrateRoomCategory10, "medal-1", RankingRewardContentViewController.DefenseController.Find(dungeonElement).Count > 0);
        AddRewards(CategoryType.Mission, IntegrateRoomCategory6, "menu-quests", DefenseMissionContentViewController.Find(dungeonElement).Count > 0);
        SelectCategoryByIndex(0);
        frameWindowNavigation.UpdateTitle(this);
    }

    void AddRewards(CategoryType id, StringTable.TableData name, string icon, bool hasAny)
    {
        if (hasAny)
            AddCategory(id, StringTable.GetStringTable(name), "", dungeonData.windowName).categoryView.SetIcon(icon);
    }

    // Adds a tab that opens a list of items in a window of its own.
    void AddItems(CategoryType id, StringTable.TableData name, string icon, int[] itemNos)
    {
        var title = StringTable.GetStringTable(name);
        AddCategory(() => ItemPreviewListController.Create().UpdateContent(title, itemNos, frameWindowNavigation), id, title).categoryView.SetIcon(icon);
    }

    /// <summary>Details of a dungeon for which the player can open a room.</summary>
    public sealed class CreateWindow : DungeonDetailWindow
    {
        protected override CategoryType detail => CategoryType.CreateDetail;

        public static CreateWindow Create() => Create<CreateWindow>(navi: null);

        public void UpdateContent(DungeonData dungeonData, DungeonElement dungeonElement) => UpdateContentInternal(dungeonData, dungeonElement);

        public override void OnStartContent(CategoryInfo info)
        {
            base.OnStartContent(info);
            if (info.contentViewController is RoomDetailContentViewController.CreateController page)
                page.UpdateContent(dungeonData, dungeonElement);
        }
    }

    /// <summary>Details of a waiting room that another player has opened.</summary>
    public sealed class JoinWindow : DungeonDetailWindow
    {
        PvpRoomDetailInfo roomDetailInfo;

        protected override CategoryType detail => CategoryType.JoinDetail;

        public static JoinWindow Create() => Create<JoinWindow>(navi: null);

        public void UpdateContent(DungeonData dungeonData, PvpRoomDetailInfo roomDetailInfo)
        {
            this.roomDetailInfo = roomDetailInfo;
            UpdateContentInternal(dungeonData, dungeonData.dungeonData.Find(roomDetailInfo.any_master_id)!);
        }

        public override void OnStartContent(CategoryInfo info)
        {
            base.OnStartContent(info);
            if (info.contentViewController is RoomDetailContentViewController.JoinController page)
                page.UpdateContent(dungeonData, dungeonElement, roomDetailInfo);
        }
    }
}
