using System.Collections;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window of the player's guild. Its pages are not listed here; each feature of the guild adds its own.</summary>
public sealed partial class GuildManagerWindowController : FrameWindowController
{
    GuildDataController? _dataController;

    /// <summary>Window opened by a tab. Until it closes, clicks on other tabs are ignored.</summary>
    FrameWindowControllerAbstract? opened;

    /// <summary>Data of the guild, shared by all pages. The same object is kept when the data are loaded again.</summary>
    public GuildDataController dataController => _dataController ??= new();

    /// <summary>ID of the guild's alliance; 0 for none.</summary>
    public int allianceNo { get; private set; }

    public override string frameTitle => Markup.Escape(dataController.Info.name ?? "");

    public static GuildManagerWindowController Create(GuildDataController? dataController, FrameWindowNavigation? navi = null)
    {
        var window = Create<GuildManagerWindowController>(navi);
        window._dataController = dataController;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        if (_dataController is null)
            yield return CommonUtilBase.WhileConnecting(dataController.Load());
        if (!dataController.IsBelong)
        {
            OkDialog.Tell(GuildMenuUI1, GuildMenuUI2);
            Close();
            yield break;
        }
        yield return ShowTabs();
        frameWindowNavigation.UpdateTitle(this);
    }

    /// <summary>Shows all tabs that apply to the guild, and selects one of them.</summary>
    public IEnumerator ShowTabs(Category first = Category.Info)
    {
        yield return CommonUtilBase.WhileConnecting(CommonApi.SiegeGetAllianceInfo(alliance => allianceNo = alliance.alli_no, 0));
        ClearCategory();
        foreach (var (category, tab) in tabs)
        {
            if (tab.IsShown?.Invoke(this) != false && (category != Category.Achieve || GlobalResources.instance.constData.enableGuildAchieve))
                AddTab(category, tab);
        }
        SelectCategory(FindCategoryInfoById(first) ?? categoryInfoList[0]);
    }

    /// <summary>Keeps the current page while one of its coroutines is running.</summary>
    public override bool ChangeContent(CategoryInfo? prev, CategoryInfo? next) => canGoBack && base.ChangeContent(prev, next);

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => tabs[(Category)info.id].CreatePage!().Object.Get<FrameContentViewAbstract>();

    public override void OnStartContent(CategoryInfo info) => (info.contentViewController as GuildPageController)?.UpdateContent();

    public override void OnBackController()
    {
        if (currentCategoryInfo?.contentViewController is GuildPageController page)
            page.OnBackController();
    }

    void Choose(Tab tab)
    {
        if (!canGoBack || opened.Exists())
            return;
        if (tab.Act is null)
            opened = tab.OpenWindow!(dataController, frameWindowNavigation);
        else
            StartTask(tab.Act(this));
    }
}
