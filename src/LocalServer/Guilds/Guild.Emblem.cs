namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>Folder of the guild's emblem pictures; empty if it has none.</summary>
    public string PictureFolder = "";

    /// <summary>Whether other guilds may ask to merge into this one.</summary>
    public bool TakesGuilds = true;
}
