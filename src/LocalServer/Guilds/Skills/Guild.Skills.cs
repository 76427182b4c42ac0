using static GuildSkillElement;

namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>Levels of the skills that the guild has learned.</summary>
    public Dictionary<SkillKind, int> Skills = [];

    /// <summary>Guild skills that are active for a limited time, by ID.</summary>
    public Dictionary<int, RunningSkill> Running = [];

    public int LevelOf(SkillKind kind) => Skills.GetValueOrDefault(kind);
}

/// <summary>A guild skill that is active for a limited time.</summary>
/// <param name="Until">End of its effect.</param>
/// <param name="Counted">Number of members from which its price and strength were calculated.</param>
public sealed record RunningSkill(DateTimeOffset Until, int Counted);
