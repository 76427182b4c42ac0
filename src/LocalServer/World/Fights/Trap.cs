namespace LocalServer;

/// <summary>What a player laid down and left there. It goes off by itself, and hits the others who stand there then.</summary>
public sealed class Trap(Player owner, SkillFacts skill, Vector3 place, double start)
{
    /// <summary>How thick the bodies are that it may hit.</summary>
    const float Body = 0.8f;

    static int _last;

    readonly int _no = Interlocked.Increment(ref _last);

    public Player Owner => owner;

    /// <summary>How a client hears of it, also one that comes later.</summary>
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

    /// <summary>False once it has gone off, or nobody owns it any more.</summary>
    public bool GoOn(double now)
    {
        if (owner.HasLeft || skill.Hurting is not { } blow)
            return false;
        if (now < start + blow.Start)
            return true;
        var hits = owner.Session.Server.Get<Hits>();
        foreach (var target in owner.Field.Actors.Where(actor => actor is { IsAlive: true, IsThere: true } && owner.MayHurt(actor)
            && Vector3.Distance(actor.Position, place) <= blow.Area.shape_radius + Body).ToArray())
            hits.Hurt(owner, target, skill, blow.Area, 0);
        return false;
    }
}
