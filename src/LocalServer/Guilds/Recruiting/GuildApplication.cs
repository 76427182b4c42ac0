namespace LocalServer;

/// <summary>Somebody wants to join a guild, and has not read yet what came of it.</summary>
public sealed class GuildApplication : NumberedRecord
{
    public long Guild;
    public int Character;

    /// <summary>None as long as nobody has decided.</summary>
    public bool? IsAdmitted;
}
