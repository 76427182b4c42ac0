/*
 * Runs the window in which players look for a battle room, make one, or read the schedule.
 * StartWindow loads the player's gear and items, adds the categories and selects the search.
 * OnStartContent then hands each page to its logic according to the type of its view. The two page
 * objects live as long as the window, while the search page is cleared whenever the player leaves
 * its category.
 */
using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>The window of battle rooms, with the list of open rooms and the page for making one.</summary>
public sealed class PvRoomSearchWindowController : FrameWindowController
{
    PvRoomSearchWindowPage _searchPage = null!;
    PvRoomCreateWindowPage _createPage = null!;

    public enum Category { Search, Create, Schedule }

    /// <summary>The player's gear and items, for rooms that only allow certain gear.</summary>
    public EquipListResponsePacket? equipListResponse { get; private set; }
    /// <summary>
    /// Filled once by Initialize. A reply without a bag adds nothing, so the list is never null.
    /// </summary>
    public List<Bag> inventoryInfoList { get; } = [];

    public override string frameTitle => StringTable.GetStringTable(PvRoomSearchUI1);

    public static PvRoomSearchWindowController Create(FrameWindowNavigation? navigation) => Create<PvRoomSearchWindowController>(navigation);

    public override void OnStartContent(CategoryInfo info)
    {
        if (info.contentView is PvRoomSearchContentView search)
            _searchPage.StartContent(search);
        else if (info.contentView is PvRoomCreateContentView create)
            StartTask(_createPage.StartContent(create));
        else if (info.contentView is PvRoomScheduleContentView schedule)
            schedule.UpdateContent(PvRoomNpcContext.globalParam.npcElement);
    }

    public override void OnChangeContent(CategoryInfo? prev, CategoryInfo? next)
    {
        // Stops the search and removes its cells before the base class changes the page. When no
        // category was open before, prev is null and the comparison is false.
        if (prev?.id == (int)Category.Search)
            _searchPage.Reset();
        base.OnChangeContent(prev, next);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _searchPage = new(this);
        _createPage = new(this);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Timers and refreshes only run while the search is the current category. Before
        // StartWindow selects one, the null check skips them.
        if (currentCategoryInfo?.id == (int)Category.Search)
            _searchPage.Update();
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        // The gear is loaded before any category exists, so a click on a room can already pass it
        // on to the detail window.
        yield return CommonUtilBase.WhileConnecting(Initialize());
        AddCategory(Category.Search, StringTable.GetStringTable(PvRoomSearchUI5), "GELM/PvP/PvRoomSearchContentView", UiWindowNameEnum.PvRoomSearchWindow)
            .categoryView.SetIcon("flag-red");
        // The schedule takes the place of the page for making rooms, but only if both conditions
        // hold: the NPC offers automatic rooms and the constant splits the two kinds.
        if (PvEntryUtility.IsAutoRoomNpc(PvRoomNpcContext.globalParam.npcElement) && GlobalResources.instance.constData.enableAutoCreateSplit)
            AddCategory(Category.Schedule, StringTable.GetStringTable(CommonLabel_Schedule), "GELM/PvP/PvRoomScheduleContentView").categoryView.SetIcon("set-notices");
        else
            AddCategory(Category.Create, StringTable.GetStringTable(PvRoomSearchUI2), "GELM/PvP/PvRoomCreateContentView").categoryView.SetIcon("flag-blue");
        SelectCategoryById(Category.Search);
    }

    IEnumerator Initialize()
    {
        yield return CommonApi.GetEquipInfoListStart(reply => equipListResponse = reply);
        yield return CommonApi.GetInventoryItemListStart(reply => inventoryInfoList.AddRange(reply.inBag ?? []));
    }
}
