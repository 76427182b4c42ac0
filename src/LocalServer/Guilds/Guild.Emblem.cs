namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>Where its pictures lie; empty without any.</summary>
    public string PictureFolder = "";

    /// <summary>Whether other guilds may ask to go on in this one.</summary>
    public bool TakesGuilds = true;
}
