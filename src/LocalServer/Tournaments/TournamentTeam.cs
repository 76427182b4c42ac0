using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>A team that was entered for a tournament, or a guild. Save it after a change with <see cref="Tournaments.Save"/>.</summary>
public sealed class TournamentTeam : NumberedRecord
{
    /// <summary>Its row of the tournaments.</summary>
    public int Tournament;

    /// <summary>The guild that it is; 0 for a team of players.</summary>
    public int Guild;

    /// <summary>The leader first, then as they came. Empty for a guild, which takes part with all its members.</summary>
    public List<int> Members = [];

    /// <summary>Whether others can ask to join.</summary>
    public bool IsRecruiting;

    /// <summary>What it has won while everybody fought for points, and in how many battles.</summary>
    public int Points, Battles;

    /// <summary>How many of them it has won, and how much damage it has done. That decides between equals.</summary>
    public int Wins;
    public long Damage;

    /// <summary>What it has won in the last battles.</summary>
    public int FinalPoints;

    /// <summary>Its name, if it has ended after everybody fought for points. What it has reached by then stays known.</summary>
    public string? LastName;

    [JsonIgnore]
    public bool HasEnded => LastName is not null;

    /// <summary>The characters that have read that the last battles are coming.</summary>
    public HashSet<int> Informed = [];

    /// <summary>Its number as messages carry it: in tournaments of guilds that of the guild.</summary>
    [JsonIgnore]
    public int Id => Guild > 0 ? Guild : (int)No;
}
