public partial class PagedMessageWindow
{
    /// <summary>One page of a talk.</summary>
    public sealed class Cell
    {
        // An empty text leaves that of the page before.
        public string message = "";
        public string npcName = "";
        public string imagePath = "", soundPath = "";
        public string[]? modelPaths;

        /// <summary>Pictures, sounds and models that are still on their way.</summary>
        public int loading;

        /// <summary>Takes the picture away.</summary>
        public bool isEmpty;
    }
}
