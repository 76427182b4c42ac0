namespace LocalServer;

/// <summary>A character's application to a guild. It is stored until the player has read the result.</summary>
public sealed class GuildApplication : NumberedRecord
{
    public long Guild;
    public int Character;

    /// <summary>Decision of the guild; null until it has decided.</summary>
    public bool? IsAdmitted;
}
