namespace LocalServer;

/// <summary>One use of a skill, and whom it has hit so far.</summary>
public sealed class SkillUse(SkillFacts skill, double start)
{
    /// <summary>Reports are on their way for a while.</summary>
    const double Delay = 1;

    readonly Dictionary<(Actor, Blow), int> hits = [];

    public SkillFacts Skill => skill;
    public double End => Over + Delay;

    /// <summary>When its last volume is gone.</summary>
    public double Over => start + skill.Duration;

    public bool HasHit(Actor target) => hits.Keys.Any(hit => hit.Item1 == target);

    /// <summary>Counts a hit, unless the volume has hit the target as often as it can.</summary>
    public bool Count(Actor target, Blow blow)
    {
        var count = hits.GetValueOrDefault((target, blow)) + 1;
        if (count > blow.Most)
            return false;
        hits[(target, blow)] = count;
        return true;
    }
}
