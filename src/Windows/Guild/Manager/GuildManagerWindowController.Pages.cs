using System.Collections;
using Open = System.Func<GuildDataController, FrameWindowNavigation?, FrameWindowControllerAbstract>;

namespace GELM;

// Registry of the tabs in the guild window. Each feature adds its own.
public partial class GuildManagerWindowController
{
    /// <summary>All possible tabs in their order. Those that no feature has added are left out.</summary>
    public enum Category
    {
        Info,
        Member,
        BulletinBoard,
        Function,
        Achieve,
        Recruit,
        GuildGuardian,
        CreateAlliance,
        Alliance,
    }

    static readonly SortedList<Category, Tab> tabs = [];

    /// <summary>Adds a tab with a page.</summary>
    /// <param name="category">Category of the tab, which also decides its position.</param>
    /// <param name="label">Text on the tab.</param>
    /// <param name="icon">Icon on the tab.</param>
    /// <param name="create">Creates the page each time the tab is chosen. A <see cref="GuildPageController"/> is then filled as
    /// well.</param>
    /// <param name="isShown">Whether the tab is shown for the loaded guild; null shows it always.</param>
    /// <param name="help">Window whose help page explains the tab.</param>
    public static void AddPage(Category category, StringTable.TableData label, string icon, Func<FrameContentViewControllerAbstract> create,
        Predicate<GuildManagerWindowController>? isShown = null, UiWindowNameEnum help = UiWindowNameEnum.GuildInfoExec) =>
        tabs.Add(category, new(label, icon) { CreatePage = create, IsShown = isShown, Help = help });

    /// <summary>Adds a tab that runs an action instead of showing a page.</summary>
    public static void AddAction(Category category, StringTable.TableData label, string icon, Func<GuildManagerWindowController, IEnumerator> act,
        Predicate<GuildManagerWindowController>? isShown = null) => tabs.Add(category, new(label, icon) { Act = act, IsShown = isShown });

    /// <summary>
    /// Adds a tab that opens a separate window on top of this one. For players without a guild, the window of <see
    /// cref="Category.Recruit"/> opens directly, with no window below it.
    /// </summary>
    public static void AddWindow(Category category, StringTable.TableData label, string icon, Open open) =>
        tabs.Add(category, new(label, icon) { OpenWindow = open });

    /// <summary>Opens the window of guilds that look for members; null if there is no such window.</summary>
    internal static FrameWindowControllerAbstract? OpenRecruit(GuildDataController nothing) =>
        tabs.GetValueOrDefault(Category.Recruit)?.OpenWindow?.Invoke(nothing, null);

    void AddTab(Category category, Tab tab)
    {
        var label = StringTable.GetStringTable(tab.Label);
        var info = tab.CreatePage is null ? AddCategory(() => Choose(tab), category, label) : AddCategory(category, label, "", tab.Help);
        info.categoryView.SetIcon(tab.Icon);
    }

    sealed record Tab(StringTable.TableData Label, string Icon)
    {
        public Func<FrameContentViewControllerAbstract>? CreatePage { get; init; }
        public UiWindowNameEnum Help { get; init; }
        public Open? OpenWindow { get; init; }
        public Func<GuildManagerWindowController, IEnumerator>? Act { get; init; }
        public Predicate<GuildManagerWindowController>? IsShown { get; init; }
    }
}
