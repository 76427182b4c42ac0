using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>
/// A team that has entered a tournament: either a few players or a guild. It has to be saved with <see cref="Tournaments.Save"/> after each
/// change.
/// </summary>
public sealed class TournamentTeam : NumberedRecord
{
    /// <summary>ID of the tournament in the tables.</summary>
    public int Tournament;

    /// <summary>ID of the guild; 0 for a team of players.</summary>
    public int Guild;

    /// <summary>
    /// IDs of the members: the leader first, the others in the order in which they joined. Empty for a guild, which takes part with all its
    /// members.
    /// </summary>
    public List<int> Members = [];

    /// <summary>Whether other players can apply to the team.</summary>
    public bool IsRecruiting;

    /// <summary>Points from qualifying battles, and number of qualifying battles fought.</summary>
    public int Points, Battles;

    /// <summary>Number of qualifying battles won, and damage dealt in them. Both decide the order of teams with equal points.</summary>
    public int Wins;
    public long Damage;

    /// <summary>Points from knockout battles.</summary>
    public int FinalPoints;

    /// <summary>
    /// Name of a team that was dissolved after the qualifying battles, so that its results can still be shown; null for all other teams.
    /// </summary>
    public string? LastName;

    [JsonIgnore]
    public bool HasEnded => LastName is not null;

    /// <summary>IDs of the characters who have read the message about the coming knockout battles.</summary>
    public HashSet<int> Informed = [];

    /// <summary>ID of the team, as sent to clients. For guilds it is the guild's ID.</summary>
    [JsonIgnore]
    public int Id => Guild > 0 ? Guild : (int)No;
}
