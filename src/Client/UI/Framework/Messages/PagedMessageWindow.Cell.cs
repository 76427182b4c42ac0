public partial class PagedMessageWindow
{
    /// <summary>One page of a conversation.</summary>
    public sealed class Cell
    {
        // Text of the page. If it is empty, the text of the previous page stays visible.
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
