using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>A team of players that has entered a cup, or a guild. Save it after a change with <see cref="Tournaments.Save"/>.</summary>
public sealed class TournamentTeam : NumberedRecord
{
    /// <summary>Number of the cup in the tables.</summary>
    public int Tournament;

    /// <summary>Number of the guild; 0 for a team of players.</summary>
    public int Guild;

    /// <summary>
    /// Members: the leader first, then in the order in which they joined. Empty for a guild, which takes part with all its members.
    /// </summary>
    public List<int> Members = [];

    /// <summary>Whether other players can apply to the team.</summary>
    public bool IsRecruiting;

    /// <summary>Points from qualifying battles, and the number of these battles.</summary>
    public int Points, Battles;

    /// <summary>Number of qualifying battles won, and damage done in them. They decide between teams with equal points.</summary>
    public int Wins;
    public long Damage;

    /// <summary>Points from knockout battles.</summary>
    public int FinalPoints;

    /// <summary>
    /// Last name of a team that ended after the qualifying battles, so that its results can still be shown; otherwise null.
    /// </summary>
    public string? LastName;

    [JsonIgnore]
    public bool HasEnded => LastName is not null;

    /// <summary>Characters who have read the news of the coming knockout battles.</summary>
    public HashSet<int> Informed = [];

    /// <summary>Number of the team as in messages; for guilds the number of the guild.</summary>
    [JsonIgnore]
    public int Id => Guild > 0 ? Guild : (int)No;
}
