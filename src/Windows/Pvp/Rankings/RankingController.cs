using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

/// <summary>The window of all rankings, with a tab for each kind. Features add their own tabs.</summary>
public sealed class RankingController : FrameWindowController
{
    public enum Category
    {
        TotalRanking,
        TotalRanking_Guild,
        PlayerBattlePower,
        GuildBattlePower,
        PvP,
        GvG,
        LimitedGvG,
        League,
        Technical,
        Defense,
        Tower,
        Tounament,
    }

    /// <summary>Level from which the main menu offers rankings. The board in town that shows them appears at the same level.</summary>
    internal const int SlateFromLevel = 28;

    static readonly Category[] order =
    [
        Category.TotalRanking, Category.TotalRanking_Guild, Category.PlayerBattlePower, Category.GuildBattlePower, Category.PvP, Category.GvG,
        Category.Tounament, Category.League, Category.Technical, Category.Defense, Category.Tower,
    ];

    static readonly Dictionary<Category, Page> pages = [];

    public RankingData rankingData { get; } = new();

    public override string frameTitle => GetStringTable(CommonRunkingUI2);

    public static RankingController Create(FrameWindowNavigation? navi = null) => Create<RankingController>(navi);

    /// <summary>Adds a tab.</summary>
    /// <param name="category">Kind of ranking, which also decides the tab's position.</param>
    /// <param name="label">Text on the tab.</param>
    /// <param name="icon">Icon on the tab.</param>
    /// <param name="create">Creates the page each time the tab is chosen.</param>
    /// <param name="start">Fills the page.</param>
    /// <param name="isShown">Whether the ranking exists now; null shows the tab always.</param>
    public static void AddPage<T>(Category category, TableData label, string icon, Func<T> create, Action<T, RankingController> start, Func<bool>? isShown = null)
        where T : FrameContentViewControllerAbstract =>
        pages.Add(category, new(label, icon, create, (page, window) => start((T)page, window), null, isShown));

    /// <summary>Adds a tab that opens a separate window.</summary>
    public static void AddWindow(Category category, TableData label, string icon, Action<FrameWindowNavigation> open, Func<bool>? isShown = null) =>
        pages.Add(category, new(label, icon, null, null, open, isShown));

    [ModuleInitializer]
    internal static void Register()
    {
        NpcServices.AddWindow(NPCType.RankingBoard, _ => Create().Object);
        NpcServices.AddWindow(NPCType.InspectionRankingBoard, _ => Create().Object);
        MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.RANKING, () => Create().Object, SlateFromLevel);
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        if (PlayerController.inst is { } own)
        {
            rankingData.Take(own);
            if (own.guildName.Length > 0)
                yield return CommonUtilBase.WhileConnecting(CommonApi.GetGuildInfoStart((guild, _) => rankingData.guildNo = guild.guild_no, 0, false));
        }
        foreach (var category in order)
        {
            if (!pages.TryGetValue(category, out var page) || page.IsShown?.Invoke() == false)
                continue;
            AddCategory((int)category, GetStringTable(page.Label), page.Open is null ? "" : null, UiWindowNameEnum.RankingMenuWindow).categoryView.SetIcon(page.Icon);
        }
        SelectCategoryById((int)Category.PlayerBattlePower);
    }

    public override bool ChangeContent(CategoryInfo? prev, CategoryInfo? next)
    {
        if (next is null || pages[(Category)next.id].Open is not { } open)
            return base.ChangeContent(prev, next);
        open(frameWindowNavigation);
        return false;
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) =>
        pages[(Category)info.id].Create?.Invoke().Object.Get<FrameContentViewAbstract>();

    public override void OnStartContent(CategoryInfo info) => pages[(Category)info.id].Start?.Invoke(info.contentViewController!, this);

    sealed record Page(TableData Label, string Icon, Func<FrameContentViewControllerAbstract>? Create,
        Action<FrameContentViewControllerAbstract, RankingController>? Start, Action<FrameWindowNavigation>? Open, Func<bool>? IsShown);
}
