public abstract partial class FrameWindowControllerAbstract
{
    /// <summary>A tab and the page that it opens.</summary>
    public class CategoryInfo
    {
        public int id;
        public string name = "";

        /// <summary>The title of a page that is pushed from this category.</summary>
        public string contentTitle = "";

        // None for a tab that runs an action instead of showing a page.
        public string? contentViewPath;
        public bool enableReloadButton;

        /// <summary>Opened by the help button, which is shown only when there is one.</summary>
        public HelpBookElement? helpBook;

        public FrameCategoryViewAbstract categoryView = null!;
        public FrameContentViewAbstract? contentView;
        public FrameContentViewControllerAbstract? contentViewController;
    }
}
