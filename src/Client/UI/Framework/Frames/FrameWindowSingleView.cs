/// <summary>A window with one page and no tabs. The caller pushes it onto a stack.</summary>
public class FrameWindowSingleView : FrameWindowController
{
    public virtual string windowTitle { get; set; } = "";
    /// <summary>
    /// The page itself, a view rather than a controller.
    /// </summary>
    public virtual FrameContentViewAbstract contentViewController { get; set; } = null!;
    public virtual HelpBookElement? helpBookElement { get; set; }

    /// <summary>
    /// An empty title is left out when the stack joins the titles of its windows.
    /// </summary>
    public override string frameTitle => windowTitle;

    /// <summary>
    /// The window starts without a stack; PushFrameWindow assigns one later. The properties must be
    /// set before UpdateContent, which passes the help book to the category and selects it, so that
    /// CreateContent has a page to return.
    /// </summary>
    public static FrameWindowSingleView Create(string windowTitle, FrameContentViewAbstract contentViewController, HelpBookElement? helpBookElement)
    {
        var window = Create<FrameWindowSingleView>(null);
        window.windowTitle = windowTitle;
        window.contentViewController = contentViewController;
        window.helpBookElement = helpBookElement;
        window.UpdateContent();
        return window;
    }

    /// <summary>Creates a window around a page, with the help book that has this ID.</summary>
    public static FrameWindowSingleView Create(string windowTitle, FrameContentViewAbstract contentViewController, byte helpBookId) =>
        Create(windowTitle, contentViewController, GlobalResources.instance.helpBookData.Find(helpBookId));

    public static FrameWindowSingleView Create(string windowTitle, FrameContentViewAbstract contentViewController, UiWindowNameEnum helpBookId) =>
        Create(windowTitle, contentViewController, FindHelpBook(helpBookId));

    /// <summary>
    /// Hands out the page that the caller supplied, so no template is loaded. PlaceContent then
    /// moves it into the frame window's view area.
    /// </summary>
    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => contentViewController;

    public virtual void UpdateContent()
    {
        AddCategory(0, "", "", "", helpBookElement);
        SelectCategoryById(0);
    }
}
