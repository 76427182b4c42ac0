namespace LocalServer;

public sealed partial class Character
{
    public DateTimeOffset Created;

    /// <summary>How it introduces itself.</summary>
    public string Words = "";

    /// <summary>Where its picture lies; empty without one.</summary>
    public string PictureFolder = "";
}
