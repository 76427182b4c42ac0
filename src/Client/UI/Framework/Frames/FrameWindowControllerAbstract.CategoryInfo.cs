public abstract partial class FrameWindowControllerAbstract
{
    /// <summary>A tab and the page that it opens.</summary>
    public class CategoryInfo
    {
        public int id;
        public string name = "";

        /// <summary>The title of a page that is pushed from this category.</summary>
        public string contentTitle = "";

        /// <summary>Empty for a page that the window builds itself; none for a tab that only opens something.</summary>
        public string? contentViewPath;
        public bool enableReloadButton;

        /// <summary>Opened by the help button, which is shown only when there is one.</summary>
        public HelpBookElement? helpBook;

        public FrameCategoryViewAbstract categoryView = null!;
        public FrameContentViewAbstract? contentView;
        public FrameContentViewControllerAbstract? contentViewController;
    }
}
