namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Skills that the character has learned in addition to those of its job.</summary>
    public List<int> Skills = [];

    /// <summary>Lasting skill that was switched on last; null before the first one.</summary>
    public LastingSkill? Lasting;
}

/// <summary>A skill that works by itself while it is switched on, until its user needs a rest.</summary>
public sealed class LastingSkill
{
    public int No;
    public bool IsOn;

    /// <summary>Seconds for which the skill could still run when it was last switched on or off.</summary>
    public double Breath;
    public DateTimeOffset Rests;
}
