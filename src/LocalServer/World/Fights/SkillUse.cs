namespace LocalServer;

/// <summary>One use of a skill, and whom it has hit so far.</summary>
public sealed class SkillUse(SkillFacts skill, double start)
{
    /// <summary>Reports are on their way for a while.</summary>
    const double Delay = 1;

    /// <summary>Client and server disagree a little about where monsters are, and more about players.</summary>
    const float Drift = 2, DriftOfPlayers = 4;

    readonly Dictionary<(Actor target, Volley volley), int> hits = [];
    readonly List<(Blow blow, Vector3 place)> places = [];

    public SkillFacts Skill => skill;
    public double End => Over + Delay;

    /// <summary>When its last volume is gone.</summary>
    public double Over => start + skill.Duration;

    public bool HasHit(Actor target) => hits.Keys.Any(hit => hit.target == target);

    /// <summary>Counts a hit, unless the target was hit as often as it can be, or nothing could hit both it and those who were hit before.</summary>
    public bool Count(Actor target, Blow blow)
    {
        var volley = blow.Volley;
        var count = hits.GetValueOrDefault((target, volley)) + 1;
        if (count > volley.Most || target is Monster && volley.IsSpent(hits.Where(hit => hit.Key.volley == volley).Sum(hit => hit.Value)))
            return false;
        var breadth = blow.Breadth + (target is Player ? DriftOfPlayers : Drift);
        if (count == 1 && places.Exists(other => other.blow == blow && ((target.Position - other.place) with { Y = 0 }).Length() > breadth))
            return false;
        places.Add((blow, target.Position));
        hits[(target, volley)] = count;
        return true;
    }
}
