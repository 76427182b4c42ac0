namespace LocalServer;

public sealed partial class Character
{
    public DateTimeOffset Created;

    /// <summary>How it introduces itself.</summary>
    public string Words = "";

    /// <summary>Where its picture lies; empty without one.</summary>
    public string PictureFolder = "";

    /// <summary>Whether there is a picture of it in a contest, also without one of its own.</summary>
    public bool HasContestPicture;

    /// <summary>Where clients look for its pictures; empty when there are none.</summary>
    public string FolderForClients() => PictureFolder == "" && HasContestPicture ? Pictures.OfContests : PictureFolder;
}
