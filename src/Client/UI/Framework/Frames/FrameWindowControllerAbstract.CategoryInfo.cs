public abstract partial class FrameWindowControllerAbstract
{
    // A tab and the page that it opens.
    public class CategoryInfo
    {
        public int id;
        public string name = "";

        // The title of a page that is pushed from this category.
        public string contentTitle = "";

        // None for a tab that runs an action instead of showing a page.
        public string? contentViewPath;
        public bool enableReloadButton;

        // Opened by the help button, which is shown only when there is one.
        public HelpBookElement? helpBook;

        public FrameCategoryViewAbstract categoryView = null!;
        public FrameContentViewAbstract? contentView;
        public FrameContentViewControllerAbstract? contentViewController;
    }
}
