public partial class PagedMessageWindow
{
    // One page of a talk.
    public struct Cell()
    {
        // An empty text leaves that of the page before.
        public string message = "";
        public string npcName = "";
        public string imagePath = "", soundPath = "";
        public string[]? modelPaths;

        // Takes the picture away.
        public bool isEmpty;
    }
}
