namespace LocalServer;

// Clients normally report which attacks hit. The server decides on its own if the victim's client does not report them, and in fights
// between monsters, which no client reports.
public abstract partial class Actor
{
    /// <summary>Distance in metres by which client and server may disagree about the position of a running player.</summary>
    const float DriftOfPlayers = 4;

    /// <summary>
    /// Distance in metres from the centre of a player within which an unreported attack counts as a hit. It is smaller than the body, so
    /// that doubtful attacks miss.
    /// </summary>
    const float Depth = 0.5f;

    readonly Queue<Landing> _landings = [];

    /// <summary>Position at which attacks can reach the actor.</summary>
    public virtual Vector3 Footing => Position;

    /// <summary>Whether other clients may see the actor's attacks miss, because they happen where the actor jumps or rolls.</summary>
    protected virtual bool IsOffGround(double now) => false;

    /// <summary>Distance from the actor's centre within which it can be hit.</summary>
    protected virtual float Radius => 0;

    /// <summary>
    /// Whether a player's attack hits the actor. Also counts positions at which the player may still see the actor, because positions reach
    /// clients with a delay.
    /// </summary>
    public virtual bool IsMet(SkillUse use, Blow blow) => use.Meets(blow, Position, DriftOfPlayers);

    /// <summary>Records the target of an attack that has just started.</summary>
    protected void Aim(SkillUse use, Actor target) => _landings.Enqueue(new(use, target));

    /// <summary>Applies attacks that were not reported although they must have hit by now.</summary>
    protected void Land(double now)
    {
        var mayMiss = _landings.Count > 0 && IsOffGround(now);
        foreach (var landing in _landings)
            landing.Watch(now, mayMiss);
        while (_landings.TryPeek(out var landing) && now >= (landing.Target is Player ? landing.Use.End : landing.Use.Over))
        {
            _landings.Dequeue();
            if (landing.Use.Skill.Hurting is { } blow && MustHit(landing, blow, now))
                Field.Server.Get<Hits>().Hurt(this, landing.Target, landing.Use.Skill, blow.Area, rate: 0);
        }
    }

    // An attack must hit a player who stays in position and keeps fighting. If the client does not report such attacks, they count all the
    // same. Small steps aside or a lost connection do not prevent that.
    bool MustHit(Landing landing, Blow blow, double now)
    {
        var (use, target) = landing;
        if (use.HasHit(target) || target is not { IsAlive: true, HasLeft: false } || !MayHurt(target) || Vector3.Distance(Position, target.Footing) >= blow.Reach + target.Radius)
            return false;
        return target is not Player player || !landing.IsAvoided && (player.IsSilent || player.IsFighting(now) && player.KeepsSilent());
    }

    sealed record Landing(SkillUse Use, Actor Target)
    {
        /// <summary>
        /// Whether the target has left the attacked area since the attack started, or could not be hit for a moment, or the attacker may have
        /// missed.
        /// </summary>
        public bool IsAvoided { get; private set; }

        public void Watch(double now, bool mayMiss) =>
            IsAvoided |= mayMiss || Target is Player player
                && (player.IsOutOfReach(now) || Use.Skill.Hurting is { } blow && !Use.MeetsForAll(blow, player.Position, Depth));
    }
}
