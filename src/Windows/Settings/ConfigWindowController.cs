using System.Collections;
using Config.Window;

namespace GELM;

/// <summary>The window of the settings, with a tab for each page. Its caller has to close it.</summary>
public sealed class ConfigWindowController : FrameWindowControllerAbstract
{
    const string Icons = "icons";
    const float TabSpacing = 4, FirstTab = 24;

    public record Param(string title, ConfigPage[] pages);

    public Param param { get; set; } = null!;
    public GameEvent onClickClose { get; } = new();

    public override string frameTitle => param.title;

    public static ConfigWindowController Create(Param param, FrameWindowNavigation? navigation)
    {
        var window = Create<ConfigWindowController>(navigation);
        window.param = param;
        return window;
    }

    public override void OnClickBackButton() => onClickClose.Raise();

    protected override IEnumerator StartWindow()
    {
        // The tabs stand closer together than in other windows, so that all of them fit.
        if (frameWindow.categoryContentArea?.Object.Get<VerticalGroup>() is { } tabs)
        {
            tabs.Spacing = TabSpacing;
            tabs.Padding = new(0, 0, FirstTab, 0);
        }
        for (var i = 0; i < param.pages.Length; i++)
        {
            var page = param.pages[i];
            var tab = AddCategory(i + 1, page.titleLabel, ConfigWindowContentView.resourcePath, page.helpbook);
            tab.categoryView.SetIcon(page.iconName.Length > 0 ? Sprites.Get(Icons, page.iconName) : null);
        }
        if (param.pages.Length > 0)
            SelectCategoryByIndex(0);
        frameWindowNavigation.PushFrameWindow(this, false);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info) =>
        ConfigComponent.Create(((ConfigWindowContentView)info.contentView!).scrollRect.Content!.Object, param.pages[info.id - 1].elements);
}

public sealed class ConfigWindowContentView : FrameContentViewAbstract
{
    public static string resourcePath => "GELM/Config/ConfigWindowContentView";

    [field: Bound] public ScrollView scrollRect { get; } = null!;
}
