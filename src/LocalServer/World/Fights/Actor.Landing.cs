namespace LocalServer;

// Whom a blow hits, clients find out. Some must hit all the same: those whose victim's client keeps silent, and those between monsters, which
// nobody reports.
public abstract partial class Actor
{
    /// <summary>Client and server disagree about where players are who run.</summary>
    const float DriftOfPlayers = 4;

    /// <summary>How near a blow comes to the middle of a player whom no client sees it miss. His body is wider.</summary>
    const float Depth = 0.5f;

    readonly Queue<Landing> _landings = [];

    /// <summary>How far from its middle it can be hit.</summary>
    protected virtual float Radius => 0;

    /// <summary>Whether a blow of a player meets it where he may see it.</summary>
    public virtual bool IsMet(SkillUse use, Blow blow) => use.Meets(blow, Position, DriftOfPlayers);

    /// <summary>Remembers at whom a blow goes that has just begun.</summary>
    protected void Aim(SkillUse use, Actor target) => _landings.Enqueue(new(use, target));

    /// <summary>Lets the blows count that had to hit by now.</summary>
    protected void Land(double now)
    {
        foreach (var landing in _landings)
            landing.Watch(now);
        while (_landings.TryPeek(out var landing) && now >= (landing.Target is Player ? landing.Use.End : landing.Use.Over))
        {
            _landings.Dequeue();
            if (landing.Use.Skill.Hurting is { } blow && MustHit(landing, blow, now))
                Field.Server.Get<Hits>().Hurt(this, landing.Target, landing.Use.Skill, blow.Area, rate: 0);
        }
    }

    // A client whose player stays where a blow goes, strikes back and reports none, keeps silent about them. Small steps do not save them, nor does
    // a line that is broken.
    bool MustHit(Landing landing, Blow blow, double now)
    {
        var (use, target) = landing;
        if (use.HasHit(target) || target is not { IsAlive: true, HasLeft: false } || !MayHurt(target) || Vector3.Distance(Position, target.Position) >= blow.Reach + target.Radius)
            return false;
        return target is not Player player || !landing.IsAvoided && (player.IsSilent || player.IsFighting(now) && player.KeepsSilent());
    }

    sealed record Landing(SkillUse Use, Actor Target)
    {
        /// <summary>Whether its target has left the place of the blow since it began, or was out of reach.</summary>
        public bool IsAvoided { get; private set; }

        public void Watch(double now) =>
            IsAvoided |= Target is Player player && (player.IsOutOfReach(now) || Use.Skill.Hurting is { } blow && !Use.Meets(blow, player.Position, Depth));
    }
}
