public partial class PagedMessageWindow
{
    /// <summary>One page of a talk.</summary>
    public sealed class Cell
    {
        // Text of the page; if empty, the previous page's text stays.
        public string message = "";
        public string npcName = "";
        public string imagePath = "", soundPath = "";
        public string[]? modelPaths;

        /// <summary>Number of pictures, sounds and models of this page that are still loading.</summary>
        public int loading;

        /// <summary>Whether this page removes the current picture.</summary>
        public bool isEmpty;
    }
}
