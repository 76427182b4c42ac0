namespace LocalServer;

/// <summary>Somebody wants to join a team, and has not read yet what came of it.</summary>
public sealed class TournamentApplication : NumberedRecord
{
    public int Tournament;
    public long Team;
    public int Character;

    /// <summary>None as long as nobody has decided.</summary>
    public bool? IsAccepted;

    /// <summary>Who decided. The team may be gone by the time that is read.</summary>
    public string Leader = "";
}
