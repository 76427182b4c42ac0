namespace LocalServer;

public sealed partial class Character
{
    /// <summary>IDs of the skills that the character has learned in addition to those of its job.</summary>
    public List<int> Skills = [];

    /// <summary>The automatic skill that the player switched on most recently; null if there was none yet.</summary>
    public LastingSkill? Lasting;
}

/// <summary>A skill that works automatically while it is switched on. After a while it is used up and has to recharge.</summary>
public sealed class LastingSkill
{
    public int No;
    public bool IsOn;

    /// <summary>Remaining seconds of the skill when it was last switched on or off.</summary>
    public double Breath;
    public DateTimeOffset Rests;
}
