using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>A character's application to a team. It is kept until the player has read the result.</summary>
public sealed class TournamentApplication : NumberedRecord
{
    public int Tournament;
    public long Team;
    public int Character;

    /// <summary>Decision of the team's leader; null until there is one, and if the team ended before.</summary>
    public bool? IsAccepted;

    /// <summary>Name of the leader who decided, or whose team has ended. The team may not exist any more when the result is read.</summary>
    public string Leader = "";

    /// <summary>Whether the application still waits for a decision.</summary>
    [JsonIgnore]
    public bool IsOpen => Leader == "";
}
