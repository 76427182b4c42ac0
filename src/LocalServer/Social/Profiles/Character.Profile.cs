namespace LocalServer;

public sealed partial class Character
{
    public DateTimeOffset Created;

    /// <summary>Text that the player has written for the character's profile.</summary>
    public string Words = "";

    /// <summary>Folder of the character's profile picture; empty without one.</summary>
    public string PictureFolder = "";

    /// <summary>
    /// Whether there is a picture of the character from a costume contest. It is shown if the character has no profile picture.
    /// </summary>
    public bool HasContestPicture;

    /// <summary>Folder in which clients look for the character's pictures; empty if there are none.</summary>
    public string FolderForClients() => PictureFolder == "" && HasContestPicture ? Pictures.OfContests : PictureFolder;
}
