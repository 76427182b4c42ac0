namespace LocalServer;

// Clients normally report which blows hit. The server decides by itself if the victim's client does not report them, and in fights between
// monsters, which nobody reports.
public abstract partial class Actor
{
    /// <summary>Distance in metres by which client and server may disagree about the place of a running player.</summary>
    const float DriftOfPlayers = 4;

    /// <summary>
    /// Distance from the middle of a player within which an unreported blow counts as a hit. It is smaller than the body, to be on the safe
    /// side.
    /// </summary>
    const float Depth = 0.5f;

    readonly Queue<Landing> _landings = [];

    /// <summary>Distance from the middle within which the actor can be hit.</summary>
    protected virtual float Radius => 0;

    /// <summary>Whether a player's blow hits the actor at a place where the player may see it.</summary>
    public virtual bool IsMet(SkillUse use, Blow blow) => use.Meets(blow, Position, DriftOfPlayers);

    /// <summary>Records the target of an attack that has just begun.</summary>
    protected void Aim(SkillUse use, Actor target) => _landings.Enqueue(new(use, target));

    /// <summary>Lets unreported attacks hit that must have hit by now.</summary>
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

    // A blow must hit a player who stays in its place and goes on fighting. If the client keeps silent about such blows, they count all the
    // same; small steps aside or a lost connection do not prevent that.
    bool MustHit(Landing landing, Blow blow, double now)
    {
        var (use, target) = landing;
        if (use.HasHit(target) || target is not { IsAlive: true, HasLeft: false } || !MayHurt(target) || Vector3.Distance(Position, target.Position) >= blow.Reach + target.Radius)
            return false;
        return target is not Player player || !landing.IsAvoided && (player.IsSilent || player.IsFighting(now) && player.KeepsSilent());
    }

    sealed record Landing(SkillUse Use, Actor Target)
    {
        /// <summary>Whether the target has left the place of the blow since it began, or could not be hit for a moment.</summary>
        public bool IsAvoided { get; private set; }

        public void Watch(double now) =>
            IsAvoided |= Target is Player player && (player.IsOutOfReach(now) || Use.Skill.Hurting is { } blow && !Use.Meets(blow, player.Position, Depth));
    }
}
