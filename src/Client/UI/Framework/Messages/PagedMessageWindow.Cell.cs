public partial class PagedMessageWindow
{
    /// <summary>One page of a talk.</summary>
    public struct Cell()
    {
        // An empty text leaves that of the page before.
        public string message = "";
        public string npcName = "";
        public string imagePath = "", soundPath = "";
        public string[]? modelPaths;

        /// <summary>Takes the picture away.</summary>
        public bool isEmpty;
    }
}
