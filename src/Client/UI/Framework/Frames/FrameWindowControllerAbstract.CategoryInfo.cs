public abstract partial class FrameWindowControllerAbstract
{
    /// <summary>A tab of a window, and the page that it opens.</summary>
    public class CategoryInfo
    {
        public int id;
        public string name = "";

        /// <summary>Title of the pages that are opened from this category.</summary>
        public string contentTitle = "";

        /// <summary>Path of the page's template; empty if the window builds the page itself, null if the tab opens no page.</summary>
        public string? contentViewPath;
        public bool enableReloadButton;

        /// <summary>Help book that the help button opens. If there is none, the button is hidden.</summary>
        public HelpBookElement? helpBook;

        public FrameCategoryViewAbstract categoryView = null!;
        public FrameContentViewAbstract? contentView;
        public FrameContentViewControllerAbstract? contentViewController;
    }
}
