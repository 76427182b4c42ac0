/*
 * Builds the tabs for one NPC and supplies the page behind each of them. UpdateContent has to come
 * first, because it creates the dungeonData that the tabs and pages read. CreateContent makes the
 * page for a tab, and OnStartContent hands it the data.
 */
using SystemExtension.String;
using static StringTable.TableData;

namespace GELM.Dungeon;

/// <summary>Window of an NPC who offers dungeons. Players open a room there, or join another player's room.</summary>
public sealed partial class DungeonListWindow : FrameWindowController
{
    /// <summary>
    /// The values serve as category ids, so they are cast from CategoryInfo.id wherever a tab is
    /// examined.
    /// </summary>
    public enum CategoryType { Description, Recruit, Create, Ranking }

    DungeonData? dungeonData;

    public override string frameTitle => dungeonData?.npcElement.name.ToFlatText(nonBreak: true) ?? "";

    public static DungeonListWindow Create() => Create<DungeonListWindow>(navi: null);

    public void UpdateContent(NPCElement npcElement)
    {
        // Made only once, so a window stays with the NPC of its first call.
        dungeonData ??= DungeonData.Create(npcElement, Object);
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        // Removes earlier tabs, because a repeated call would add them twice.
        ClearCategory();
        if (META.GetDungeonDescriptionText(npcElement).Length > 0)
            AddTab(CategoryType.Description, IntegrateRoomCategory1, "menu-help");
        AddTab(CategoryType.Create, IntegrateRoomCategory3, "menu-map");
        AddTab(CategoryType.Recruit, IntegrateRoomCategory2, "menu-party");
        if (dungeonData.roomMode is PvpRoomMode.TechnicalBattle or PvpRoomMode.Defense)
            AddTab(CategoryType.Ranking, IntegrateRoomCategory9, "menu-ranking");
        // Does not open the page at once: ChangeContent first looks for a room that the player
        // belongs to, and may show Recruit instead.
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
        // The lists are recognised by their controllers. The description is a bare view without
        // one, so it is recognised by the view and filled here.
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
        // Hides the text object when the NPC has no such text.
        page.attentionText.Object.Active = attention.Length > 0;
    }
}
