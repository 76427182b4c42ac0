namespace LocalServer;

// It wanders in its area, hunts whom it notices or who struck it, and goes home when that leads too far.
public sealed partial class Monster
{
    /// <summary>These actions keep it where it is; the last hunts whom it notices, all others only defend themselves.</summary>
    const byte Still = 1, Rooted = 3, Hunts = 4;

    /// <summary>Seconds that it needs after it was thrown back.</summary>
    const double Daze = 0.4;

    /// <summary>How far from its area it follows. Far-sighted ones follow by this much more.</summary>
    public const float Leash = 12;
    const float LeashOfSight = 1.5f;

    /// <summary>A peaceful monster is soon calm again: this many seconds after the last blow, once the attacker is this far away.</summary>
    const double Anger = 4;
    const float Gone = 7;

    /// <summary>After this many blows in vain it lets go of whom it cannot hurt, such as who talks with somebody, and looks around again some seconds later.</summary>
    const int Patience = 4;
    const double Calm = 12;

    /// <summary>Seconds until it first looks around. Players where it appears have to see it before it strikes.</summary>
    const double Awakening = 2.5;

    const float LongestStroll = 6;

    readonly SkillFacts[] skills;
    readonly float closeRange;
    Actor? prey;
    bool isReturning, wasStruck;
    double busyUntil, ready, nextLook, nextStroll, angryUntil;
    Vector3 stroll;

    public bool CanWalk => Action is not (Still or Rooted);
    bool CanMove => CanWalk && !Afflictions.IsRooted;

    public void Act(double now)
    {
        trail[steps++ % trail.Length] = Position;
        Afflictions.Tick(now);
        if (Leader is { IsAlive: false } or { isReturning: true } || HasToGo)
            Leave();
        if (!IsAlive)
            return;
        Land(now);
        if (now < busyUntil)
            return;
        if (Afflictions.IsHelpless)
        {
            begun = null;
            return;
        }
        if (begun is not null)
            Strike(now);
        else if (Caller is not null)
            Accompany(now);
        else if (isReturning)
            Return(now);
        else if (FindPrey(now) is { } target)
            Hunt(target, now);
        else
            Wander(now);
    }

    /// <summary>Is thrown back and needs a moment.</summary>
    public void FlyBack(Vector3 way, double now)
    {
        Slide(way);
        busyUntil = Math.Max(busyUntil, now + Daze);
    }

    void Defy(Actor attacker)
    {
        wasStruck = true;
        // Monsters that cannot strike back bear it.
        if (skills.Length > 0 && (prey is null || prey == Goal) && IsWorthIt(attacker) && Resents(Temper?.Blow ?? 0))
        {
            prey = attacker;
            isReturning = false;
        }
    }

    Actor? FindPrey(double now)
    {
        if (wasStruck)
        {
            angryUntil = now + Anger;
            wasStruck = false;
        }
        if (prey is not null && (!IsWorthIt(prey) || HasCalmedDown(prey, now)))
        {
            prey = null;
            isReturning = Goal is null;
        }
        if (prey is not null && inVain >= Patience)
        {
            prey = null;
            isReturning = Goal is null;
            inVain = 0;
            nextLook = now + Calm;
        }
        if (prey is not null && prey != Goal && HasForgiven())
        {
            prey = null;
            nextLook = now + Calm;
        }
        prey ??= Goal is not null && IsWorthIt(Goal) ? Goal : null;
        if (prey is not null && prey != Goal || Action != Hunts || now < nextLook)
            return prey;
        nextLook = now + 0.5;
        foreach (var player in Field.Players)
        {
            if (Vector3.DistanceSquared(player.Position, Position) < Kind.sight * Kind.sight && IsWorthIt(player) && (LivesAlone || !IsHunted(player)) && Resents(Temper?.Sight ?? 0))
                return prey = player;
        }
        return prey;
    }

    // Of monsters that were not attacked, one at a time is enough. A monster that guards its place alone does not wait for its turn.
    bool IsHunted(Player player)
    {
        foreach (var other in Field.Monsters)
        {
            if (other.prey == player)
                return true;
        }
        return false;
    }

    bool IsWorthIt(Actor target)
    {
        if (!target.IsThere || !target.IsAlive || target.HasLeft || !MayHurt(target) || target.Afflictions.Has(Change.Hiding) || target is Player { IsMonsterShaped: true })
            return false;
        // In a room there is nowhere to go, so stepping aside is not running away.
        if (Field.No >= Copies.FirstField)
            return true;
        return DistanceFromHome(target.Position) < Math.Max(Leash, LeashOfSight * Kind.sight);
    }

    // In a room nobody runs away.
    bool HasCalmedDown(Actor target, double now) => Action != Hunts && CanWalk && now > angryUntil && Field.No < Copies.FirstField
        && Vector3.DistanceSquared(target.Position, Position) > Gone * Gone;

    float DistanceFromHome(Vector3 at)
    {
        var from = Home.respawn_begin;
        var to = Home.respawn_end;
        return new Vector2(
            at.X - Math.Clamp(at.X, Math.Min(from.X, to.X), Math.Max(from.X, to.X)),
            at.Z - Math.Clamp(at.Z, Math.Min(from.Z, to.Z), Math.Max(from.Z, to.Z))).Length();
    }

    void Return(double now)
    {
        if (stroll == default)
            stroll = Field.AnywhereIn(Home);
        if (CanMove && !Walk(stroll, now))
            return;
        isReturning = false;
        stroll = default;
        Recover();
    }

    void Wander(double now)
    {
        if (!CanMove || now < nextStroll)
            return;
        // A way to anywhere in the area would bring all of them to its middle.
        if (stroll == default && Position + Spot(360 * Field.Server.Random.NextSingle(), LongestStroll * Field.Server.Random.NextSingle()) is var place
            && DistanceFromHome(place) <= DistanceFromHome(Position) && HasRoom(place) && Field.IsOpen(place))
            stroll = place;
        if (stroll == default || !Walk(stroll, now))
            return;
        stroll = default;
        nextStroll = now + 2 + 6 * Field.Server.Random.NextDouble();
    }
}
