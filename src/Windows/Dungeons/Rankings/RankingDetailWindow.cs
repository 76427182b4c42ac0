using static StringTable.TableData;

namespace GELM.Dungeon;

/// <summary>The window with the ranking of one dungeon, and the rewards for each position in it.</summary>
public sealed class RankingDetailWindow : FrameWindowController
{
    public enum CategoryType { Ranking, TechnicalRankingReward, DefenseRankingReward }

    DungeonData dungeonData = null!;
    DungeonElement? dungeonElement;
    DungeonRankingInfo rankingInfo;
    bool isLastWeek;

    public override string frameTitle => dungeonElement is null ? "" : META.FlatName(dungeonElement);

    public static RankingDetailWindow Create() => Create<RankingDetailWindow>(navi: null);

    public void UpdateContent(DungeonData dungeonData, DungeonElement dungeonElement, DungeonRankingInfo rankingInfo, bool isLastWeek)
    {
        this.dungeonData = dungeonData;
        this.dungeonElement = dungeonElement;
        this.rankingInfo = rankingInfo;
        this.isLastWeek = isLastWeek;
        AddTab(CategoryType.Ranking, IntegrateRoomCategory9, "menu-ranking");
        if (RankingRewardContentViewController.TechnicalController.Find(dungeonElement) is not null)
            AddTab(CategoryType.TechnicalRankingReward, IntegrateRoomCategory10, "medal-1");
        if (RankingRewardContentViewController.DefenseController.Find(dungeonElement).Count > 0)
            AddTab(CategoryType.DefenseRankingReward, IntegrateRoomCategory10, "medal-1");
        SelectCategoryByIndex(0);
        frameWindowNavigation.UpdateTitle(this);
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => (CategoryType)info.id switch
    {
        CategoryType.Ranking => RankingDetailContentViewController.Create().contentView,
        CategoryType.TechnicalRankingReward => RankingRewardContentViewController.TechnicalController.Create().contentView,
        CategoryType.DefenseRankingReward => RankingRewardContentViewController.DefenseController.Create().contentView,
        _ => null,
    };

    public override void OnStartContent(CategoryInfo info)
    {
        if (info.contentViewController is RankingDetailContentViewController page)
            page.UpdateContent(dungeonData, dungeonElement!, rankingInfo, isLastWeek);
        else if (info.contentViewController is RankingRewardContentViewController places)
            places.UpdateContent(dungeonElement!);
    }

    void AddTab(CategoryType id, StringTable.TableData name, string icon) =>
        AddCategory(id, StringTable.GetStringTable(name), "", dungeonData.windowName).categoryView.SetIcon(icon);
}
