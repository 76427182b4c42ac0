/*
 * Provides two windows and a page for other tests to drive. Both windows start in the same order:
 * StartWindow adds the categories, selects the first and then pushes the window onto its
 * navigation. SampleWindow and SamplePage write their callbacks to Heard, so a test can compare
 * which ones came and in what order.
 */
using System.Collections;

/// <summary>A window for tests with a given number of categories. Each category has a page of text.</summary>
public class SampleWindow : FrameWindowController
{
    public readonly List<string> Heard = [];
    public int Categories = 2;
    public string Title = "Sample";

    public override string frameTitle => Title;

    public static SampleWindow Open(int categories = 2, FrameWindowNavigation? navi = null, string title = "Sample")
    {
        var window = Create<SampleWindow>(navi);
        // StartWindow is an iterator and reads Categories only when it is advanced, so the number
        // must be set before that.
        window.Categories = categories;
        window.Title = title;
        return window;
    }

    public override void OnStartContent(CategoryInfo info) => Heard.Add(info.name);

    public override void OnBackController() => Heard.Add("back");

    protected override IEnumerator StartWindow()
    {
        // With 0 categories the loop adds nothing, and a test can add its own.
        for (var i = 0; i < Categories; i++)
            AddCategory(i, $"{i}", "GELM/Common/DescTextContentView");
        SelectCategoryByIndex(0);
        frameWindowNavigation.PushFrameWindow(this, false);
        yield break;
    }
}

public sealed class SampleCachedWindow : FrameWindowControllerWithCacheContentView
{
    public override string frameTitle => "";

    public static SampleCachedWindow Open() => Create<SampleCachedWindow>(null);

    /// <summary>
    /// Builds the same kind of page whatever the category, which is why StartWindow passes empty
    /// paths.
    /// </summary>
    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => DescTextContentView.Create();

    public override void OnStartContent(CategoryInfo info) { }

    protected override IEnumerator StartWindow()
    {
        AddCategory(0, "0", "");
        AddCategory(1, "1", "");
        SelectCategoryByIndex(0);
        frameWindowNavigation.PushFrameWindow(this, false);
        yield break;
    }
}

public sealed class SamplePage : FrameContentViewControllerAbstract
{
    public readonly List<string> Heard = [];

    public override void OnBecomeActive() => Heard.Add("on");

    public override void OnLeaveActive() => Heard.Add("off");

    public override IEnumerator OnClickReloadButton()
    {
        // The exception comes when the iterator is resumed after 0.2 seconds, not when the method
        // is called, so a test can look at the state in between.
        yield return new Seconds(0.2);
        throw new InvalidOperationException("The server is gone.");
    }
}
