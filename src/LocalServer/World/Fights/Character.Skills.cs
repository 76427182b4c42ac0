namespace LocalServer;

public sealed partial class Character
{
    /// <summary>What it learned beside the skills of its job.</summary>
    public List<int> Skills = [];

    /// <summary>The last skill that it let work by itself; none before the first one.</summary>
    public LastingSkill? Lasting;
}

/// <summary>A skill that works by itself while it is switched on, until its user needs a rest.</summary>
public sealed class LastingSkill
{
    public int No;
    public bool IsOn;

    /// <summary>The seconds for which it could go on when it was switched last.</summary>
    public double Breath;
    public DateTimeOffset Rests;
}
