using static GuildSkillElement;

namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>How far it has learned what it can.</summary>
    public Dictionary<SkillKind, int> Skills = [];

    /// <summary>What is switched on, by the numbers of the skills.</summary>
    public Dictionary<int, RunningSkill> Running = [];

    public int LevelOf(SkillKind kind) => Skills.GetValueOrDefault(kind);
}

/// <summary>A skill that works for a while.</summary>
/// <param name="Until">When it ends.</param>
/// <param name="Counted">How many members it counts for what it does.</param>
public sealed record RunningSkill(DateTimeOffset Until, int Counted);
