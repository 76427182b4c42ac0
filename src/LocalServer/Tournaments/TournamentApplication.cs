using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>Somebody wants to join a team, and has not read yet what came of it.</summary>
public sealed class TournamentApplication : NumberedRecord
{
    public int Tournament;
    public long Team;
    public int Character;

    /// <summary>None as long as nobody has decided, and where the team ended before.</summary>
    public bool? IsAccepted;

    /// <summary>Who decided, or whose team has ended. It may be gone by the time that this is read.</summary>
    public string Leader = "";

    /// <summary>Whether somebody may still decide.</summary>
    [JsonIgnore]
    public bool IsOpen => Leader == "";
}
