using static GuildSkillElement;

namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>Levels of the skills that the guild has learned.</summary>
    public Dictionary<SkillKind, int> Skills = [];

    /// <summary>Skills that are active for a while, by their numbers.</summary>
    public Dictionary<int, RunningSkill> Running = [];

    public int LevelOf(SkillKind kind) => Skills.GetValueOrDefault(kind);
}

/// <summary>A guild skill that is active for a while.</summary>
/// <param name="Until">End of its effect.</param>
/// <param name="Counted">Number of members that counts for its price and strength.</param>
public sealed record RunningSkill(DateTimeOffset Until, int Counted);
