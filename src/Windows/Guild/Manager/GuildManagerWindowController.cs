using System.Collections;
using static StringTable.TableData;

namespace GELM;

/// <summary>The own guild. Its pages and the windows behind its other tabs are added beside their classes.</summary>
public sealed partial class GuildManagerWindowController : FrameWindowController
{
    GuildDataController? _dataController;

    /// <summary>What is open over it. A second tap opens nothing more.</summary>
    FrameWindowControllerAbstract? opened;

    /// <summary>What all pages know of the guild. It is loaded anew, never replaced.</summary>
    public GuildDataController dataController => _dataController ??= new();

    /// <summary>The alliance of the guild; 0 for none.</summary>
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

    /// <summary>Shows the tabs that the guild has now, and begins with the first.</summary>
    public IEnumerator ShowTabs()
    {
        yield return CommonUtilBase.WhileConnecting(CommonApi.SiegeGetAllianceInfo(alliance => allianceNo = alliance.alli_no, 0));
        ClearCategory();
        foreach (var (category, tab) in tabs)
        {
            if (tab.IsShown?.Invoke(this) != false && (category != Category.Achieve || GlobalResources.instance.constData.enableGuildAchieve))
                AddTab(category, tab);
        }
        SelectCategoryById(Category.Info);
    }

    /// <summary>Nobody leaves a page while something still happens there.</summary>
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
