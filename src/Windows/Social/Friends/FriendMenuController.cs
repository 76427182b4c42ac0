/*
 * Holds the friend pages in one window, or only the list of players nearby, depending on the menu
 * type. StartWindow adds the categories for that type. When one opens, OnStartContent creates the
 * controller that fits its view and id, and OnBackController starts that controller's update. The
 * same refresh runs after another window has closed and when a friend request is accepted.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Friend;
using static GELM.FriendMenuController.ContentType;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window of friends, with pages for finding new ones and for blocked players.</summary>
public sealed class FriendMenuController : FrameWindowController
{
    public enum MenuType
    {
        Default,

        /// <summary>Shows all players nearby, including friends.</summary>
        NearCharacters,
    }

    /// <summary>
    /// The values serve as category ids: Add casts them to int, and OnStartContent compares them
    /// with info.id. They have to stay distinct.
    /// </summary>
    public enum ContentType
    {
        FriendList,
        FriendSearch,
        Notification,
        BlackList,
        NearCharacters,
    }

    /// <summary>
    /// Shared by the friend list and the notification page. Each of them removes different friends
    /// from it, which is why opening a page has to load it again.
    /// </summary>
    readonly FriendListContent m_friendListContent = new();
    readonly BlackListContent m_blackListContent = new();
    MenuType m_menuType;
    /// <summary>
    /// The controller of the page opened last, or null until the first category has started.
    /// </summary>
    PlayerPageController? page;
    /// <summary>
    /// The latest update. RestartTask gets it by reference, so it can put the new task in place of
    /// the old one.
    /// </summary>
    TaskHandle? update;

    public override string frameTitle => GetStringTable(m_menuType == MenuType.NearCharacters ? RoomMemberUI1 : FriendMenuUI1);

    public static FriendMenuController Create(MenuType menuType, FrameWindowNavigation? navigation = null)
    {
        var window = Create<FriendMenuController>(navigation);
        // Both StartWindow and frameTitle depend on this. Until it is set, the value is Default,
        // the first member of the enum.
        window.m_menuType = menuType;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        if (m_menuType == MenuType.NearCharacters)
            Add(NearCharacters, RoomMemberUI1, "menu-map", "FriendSearchContent");
        else
        {
            Add(FriendList, FriendMenuUI10, "menu-friends", "FriendListContent");
            Add(FriendSearch, FriendMenuUI11, "menu-map", "FriendSearchContent");
            Add(Notification, FriendPushNotificationsUI1, "menu-chat", "FriendNotifyContent");
            Add(BlackList, BlackListMainUI1, "cond-silence", "BlackListContent", UiWindowNameEnum.BlackListMainWindow);
        }
        // Selects by position, because the first id differs: it is 0 for FriendList but 4 for
        // NearCharacters.
        SelectCategoryByIndex(0);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        // The view's class alone is not enough to choose. The friend list and the block list share
        // a class, so the id tells them apart. The search view serves two categories as well: id 1
        // (FriendSearch) leaves out friends, and id 4 (NearCharacters) keeps them.
        page = info.contentView switch
        {
            FriendSearchContentView view => new FriendSearchController(view, new(ignoreAlreadyFriend: info.id == (int)FriendSearch), this),
            FriendNotifyContentView view => new FriendNotifyController(view, m_friendListContent, this),
            FriendListContentView view when info.id == (int)BlackList => new BlackListController(view, m_blackListContent, this),
            _ => new FriendListController((FriendListContentView)info.contentView!, m_friendListContent, this),
        };
        OnBackController();
    }

    // Refreshes the page when somebody accepts a friend request. If another window covers the page, this happens when that window closes.
    protected override void OnCreate()
    {
        base.OnCreate();
        Follow(GameSystem.inst.friendDatas.onBefriended, _ =>
        {
            // The page is null until a category has started, and OnBackController would fail on
            // it.
            if (frameWindowNavigation.currentWindow == this && page is not null)
                OnBackController();
        });
    }

    /// <summary>Refreshes the page after another window has closed, because friends may have been added or removed there.</summary>
    public override void OnBackController() => RestartTask(ref update, page!.ContentUpdate());

    /// <summary>
    /// The template is only the last part of the path: "BlackListContent" becomes
    /// "GELM/Friend/BlackListContent".
    /// </summary>
    void Add(ContentType type, TableData name, string icon, string template, UiWindowNameEnum help = UiWindowNameEnum.FriendMenuExec) =>
        AddCategory((int)type, GetStringTable(name), $"GELM/Friend/{template}", help).categoryView.SetIcon(icon);

    /// <summary>
    /// Runs by itself as a module initializer. The main menu opens the window with all friend
    /// pages, openMembers the one with the players nearby.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.FRIEND, () => Create(MenuType.Default).Object);
        DungeonControllerSuperClass.openMembers = () => Create(MenuType.NearCharacters);
    }
}
