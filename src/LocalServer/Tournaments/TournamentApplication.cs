using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>A character's application to join a team. It is stored until the player has read the result.</summary>
public sealed class TournamentApplication : NumberedRecord
{
    public int Tournament;
    public long Team;
    public int Character;

    /// <summary>Decision of the team's leader; null until the leader decides, or if the team was dissolved before.</summary>
    public bool? IsAccepted;

    /// <summary>
    /// Name of the leader who decided, or whose team was dissolved. It is stored because the team may no longer exist when the result is
    /// read.
    /// </summary>
    public string Leader = "";

    /// <summary>Whether the application is still waiting for a decision.</summary>
    [JsonIgnore]
    public bool IsOpen => Leader == "";
}
