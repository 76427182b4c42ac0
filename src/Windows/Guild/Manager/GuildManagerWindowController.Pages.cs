using System.Collections;
using Open = System.Func<GuildDataController, FrameWindowNavigation?, FrameWindowControllerAbstract>;

namespace GELM;

// What there is to see and to do in a guild. Features add theirs.
public partial class GuildManagerWindowController
{
    /// <summary>All tabs, in their order. One that nobody has added is not there.</summary>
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

    /// <summary>Adds a page.</summary>
    /// <param name="category">Which one it is, and by that its place.</param>
    /// <param name="label">What its tab is called.</param>
    /// <param name="icon">The picture of the tab.</param>
    /// <param name="create">Makes the page each time its tab is chosen. A <see cref="GuildPageController"/> is also told to fill itself.</param>
    /// <param name="isShown">Whether this guild has the tab; all have it, when left out.</param>
    /// <param name="help">The window whose page of help explains it.</param>
    public static void AddPage(Category category, StringTable.TableData label, string icon, Func<FrameContentViewControllerAbstract> create,
        Predicate<GuildManagerWindowController>? isShown = null, UiWindowNameEnum help = UiWindowNameEnum.GuildInfoExec) =>
        tabs.Add(category, new(label, icon) { CreatePage = create, IsShown = isShown, Help = help });

    /// <summary>Adds a tab that does something at once.</summary>
    public static void AddAction(Category category, StringTable.TableData label, string icon, Func<GuildManagerWindowController, IEnumerator> act,
        Predicate<GuildManagerWindowController>? isShown = null) => tabs.Add(category, new(label, icon) { Act = act, IsShown = isShown });

    /// <summary>
    /// Adds a tab that opens a window of its own over this one. Players without a guild come to that of <see
    /// cref="Category.Recruit"/> at once, without windows below it.
    /// </summary>
    public static void AddWindow(Category category, StringTable.TableData label, string icon, Open open) =>
        tabs.Add(category, new(label, icon) { OpenWindow = open });

    /// <summary>Shows the guilds that look for members, if there is a window for that.</summary>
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
