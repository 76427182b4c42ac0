namespace LocalServer;

public sealed partial class Character
{
    public DateTimeOffset Created;

    /// <summary>The player's own words in the character's profile.</summary>
    public string Words = "";

    /// <summary>Folder of the character's picture; empty without one.</summary>
    public string PictureFolder = "";

    /// <summary>Whether a costume contest has a picture of the character, even if it has none of its own.</summary>
    public bool HasContestPicture;

    /// <summary>Folder in which clients look for the character's pictures; empty if there are none.</summary>
    public string FolderForClients() => PictureFolder == "" && HasContestPicture ? Pictures.OfContests : PictureFolder;
}
