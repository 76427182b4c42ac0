namespace LocalServer;

/// <summary>One use of a skill, and whom it has hit so far.</summary>
public sealed class SkillUse(SkillFacts skill, double start)
{
    /// <summary>Reports are on their way for a while.</summary>
    const double Delay = 1;

    /// <summary>Client and server disagree a little about where monsters are, and more about players.</summary>
    const float Drift = 2, DriftOfPlayers = 4;

    readonly Dictionary<(Actor, Blow), int> hits = [];
    readonly Dictionary<Blow, Vector3> places = [];

    public SkillFacts Skill => skill;
    public double End => Over + Delay;

    /// <summary>When its last volume is gone.</summary>
    public double Over => start + skill.Duration;

    public bool HasHit(Actor target) => hits.Keys.Any(hit => hit.Item1 == target);

    /// <summary>Counts a hit, unless the volume has hit the target as often as it can, or another one too far away from it.</summary>
    public bool Count(Actor target, Blow blow)
    {
        var count = hits.GetValueOrDefault((target, blow)) + 1;
        if (count > blow.Most)
            return false;
        places.TryAdd(blow, target.Position);
        var way = (target.Position - places[blow]) with { Y = 0 };
        if (count == 1 && way.Length() > blow.Breadth + (target is Player ? DriftOfPlayers : Drift))
            return false;
        hits[(target, blow)] = count;
        return true;
    }
}
