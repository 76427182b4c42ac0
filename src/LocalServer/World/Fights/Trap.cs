namespace LocalServer;

/// <summary>A trap that a player has laid. It goes off after a while, and hits nearby opponents.</summary>
public sealed class Trap(Player owner, SkillFacts skill, Vector3 place, double start)
{
    /// <summary>Radius in metres assumed for the bodies of possible victims.</summary>
    const float Body = 0.8f;

    static int _last;

    readonly int _no = Interlocked.Increment(ref _last);

    public Player Owner => owner;

    /// <summary>Describes the trap to clients, including those of players who arrive later.</summary>
    public TrapInfoResponsePacket News(double now) => new()
    {
        trapInfoS =
        [
            new()
            {
                trap_uid = _no,
                owner_teamType = owner.Side,
                owner_seatId = owner.Seat,
                skill_id = skill.No,
                position = place,
                delay = (float)(start - now),
                ownerTargetPostSelected = true,
            },
        ],
    };

    /// <summary>Updates the trap; returns false once it has gone off, or its owner has left.</summary>
    public bool GoOn(double now)
    {
        if (owner.HasLeft || skill.Hurting is not { } blow)
            return false;
        if (now < start + blow.Start)
            return true;
        var hits = owner.Session.Server.Get<Hits>();
        foreach (var target in owner.Field.Actors.Where(actor => actor is { IsAlive: true, IsThere: true } && owner.MayHurt(actor)
            && Vector3.Distance(actor.Footing, place) <= blow.Area.shape_radius + Body).ToArray())
            hits.Hurt(owner, target, skill, blow.Area, 0);
        return false;
    }
}
