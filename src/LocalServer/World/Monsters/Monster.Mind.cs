namespace LocalServer;

// Behaviour of monsters: they wander in their area, attack players whom they notice or who have hit them, and return if the chase leads too
// far away.
public sealed partial class Monster
{
    /// <summary>
    /// Kinds of behaviour. Monsters of the first two kinds never walk. Those of the last kind attack players whom they notice; all others
    /// only defend themselves.
    /// </summary>
    const byte Still = 1, Rooted = 3, Hunts = 4;

    /// <summary>Seconds for which a monster cannot act after it was knocked back.</summary>
    const double Daze = 0.4;

    /// <summary>
    /// Maximum distance from its area in metres up to which a monster follows players; the same distance as a multiple of its range of
    /// sight. The larger of the two applies.
    /// </summary>
    public const float Leash = 12;
    const float LeashOfSight = 1.5f;

    /// <summary>Seconds after the last hit, and distance of the attacker in metres, after which a peaceful monster calms down.</summary>
    const double Anger = 4;
    const float Gone = 7;

    /// <summary>
    /// Number of attacks without effect after which the monster gives up a target that it cannot hurt, such as a player in a conversation;
    /// seconds until it looks for another target.
    /// </summary>
    const int Patience = 4;
    const double Calm = 12;

    /// <summary>Seconds after an opponent's death in which the monster does not recover, because the opponent may get up again.</summary>
    const double Mercy = 20;

    /// <summary>Seconds until a new monster first looks for players, so that nearby players can see it before it attacks.</summary>
    const double Awakening = 2.5;

    const float LongestStroll = 6;

    readonly SkillFacts[] _skills;
    readonly float _closeRange;

    /// <summary>
    /// Targets that the monster has given up because it could not hurt them. The list is cleared as soon as an attack has an effect.
    /// </summary>
    readonly HashSet<Actor> _missed = [];

    Actor? _prey;
    bool _isReturning, _wasStruck;
    double _busyUntil, _ready, _nextLook, _nextStroll, _angryUntil, _mercyEnds;
    Vector3 _stroll;

    public bool CanWalk => Action is not (Still or Rooted);
    bool CanMove => CanWalk && !Afflictions.IsRooted;

    public void Act(double now)
    {
        _trail[_steps++ % _trail.Length] = Position;
        Afflictions.Tick(now);
        if (Leader is { IsAlive: false } or { _isReturning: true } || HasToGo)
            Leave();
        if (!IsAlive)
            return;
        Land(now);
        if (now < _busyUntil)
            return;
        if (Afflictions.IsHelpless)
        {
            _begun = null;
            return;
        }
        if (_begun is not null)
            Strike(now);
        else if (Caller is not null)
            Accompany(now);
        else if (_isReturning)
            Return(now);
        else if (FindPrey(now) is { } target)
            Hunt(target, now);
        // A monster that has just given up its target must not choose a position near it, because its way back would end there.
        else if (!_isReturning)
        {
            if (_mercyEnds > 0 && now >= _mercyEnds)
                Recover();
            Wander(now);
        }
    }

    /// <summary>Knocks the monster back. It cannot act for a moment afterwards.</summary>
    public void FlyBack(Vector3 way, double now)
    {
        Slide(way);
        _busyUntil = Math.Max(_busyUntil, now + Daze);
    }

    void Defy(Actor attacker)
    {
        _wasStruck = true;
        // Monsters without attacks do not defend themselves.
        if (_skills.Length > 0 && (_prey is null || _prey == Goal) && IsWorthIt(attacker) && Resents(Temper?.Blow ?? 0))
        {
            _prey = attacker;
            _isReturning = false;
        }
    }

    Actor? FindPrey(double now)
    {
        if (_wasStruck)
        {
            _angryUntil = now + Anger;
            _wasStruck = false;
        }
        if (_prey is not null && (!IsWorthIt(_prey) || HasCalmedDown(_prey, now)))
            LetGo(now);
        if (_prey is not null && _inVain >= Patience)
        {
            _missed.Add(_prey);
            _inVain = 0;
            LetGo(now);
            if (_prey is null)
                _nextLook = now + Calm;
        }
        if (_prey is not null && _prey != Goal && HasForgiven())
        {
            _prey = null;
            _nextLook = now + Calm;
        }
        _prey ??= Goal is not null && IsWorthIt(Goal) ? Goal : null;
        if (_prey is not null && _prey != Goal || Action != Hunts || now < _nextLook)
            return _prey;
        _nextLook = now + 0.5;
        foreach (var player in Field.Players)
        {
            if (Vector3.DistanceSquared(player.Position, Position) < Kind.sight * Kind.sight && IsWorthIt(player) && (LivesAlone || !IsHunted(player)) && Resents(Temper?.Sight ?? 0))
                return _prey = player;
        }
        return _prey;
    }

    // The monster only returns to its area when no player fights it any more. It recovers completely there, so the remaining players would
    // have to start again. A monster with a goal continues towards its goal instead.
    void LetGo(double now)
    {
        _prey = Goal is not null ? null : Field.Players.Where(player => IsFoughtBy(player) && !_missed.Contains(player) && IsWorthIt(player) && !HasCalmedDown(player, now))
            .MaxBy(player => _wounds.GetValueOrDefault(player));
        _isReturning = _prey is null && Goal is null;
        if (_isReturning)
            _mercyEnds = Field.Players.Where(IsFoughtBy).Select(player => player.FellAt + Mercy).Append(_mercyEnds).Max();
    }

    bool IsFoughtBy(Player player) => _wounds.ContainsKey(player) || Field.Monsters.Any(other => other.Leader == this && other._wounds.ContainsKey(player));

    // Of the monsters that attack without being hit, only one at a time attacks the same player. Bosses do not wait for their turn.
    bool IsHunted(Player player)
    {
        foreach (var other in Field.Monsters)
        {
            if (other._prey == player)
                return true;
        }
        return false;
    }

    bool IsWorthIt(Actor target)
    {
        if (!target.IsThere || !target.IsAlive || target.HasLeft || !MayHurt(target) || target.Afflictions.Has(Change.Hiding) || target is Player { IsMonsterShaped: true })
            return false;
        // In rooms, players who step outside the monster's area are still followed, because there is no place to run away to.
        if (Field.No >= FieldElement.FirstPrivateNo)
            return true;
        return DistanceFromHome(target.Position) < Math.Max(Leash, LeashOfSight * Kind.sight);
    }

    // Monsters in rooms never calm down, because players cannot run away there.
    bool HasCalmedDown(Actor target, double now) => Action != Hunts && CanWalk && now > _angryUntil && Field.No < FieldElement.FirstPrivateNo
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
        if (_stroll == default)
            _stroll = Field.AnywhereIn(Home);
        if (CanWalk && !(CanMove && Walk(_stroll, now)))
            return;
        _isReturning = false;
        _stroll = default;
        if (now >= _mercyEnds)
            Recover();
    }

    void Wander(double now)
    {
        if (!CanMove || now < _nextStroll)
            return;
        // Chooses the next position near the monster. With random positions in the whole area, all monsters would gather in its centre.
        if (_stroll == default && Position + Spot(360 * Field.Server.Random.NextSingle(), LongestStroll * Field.Server.Random.NextSingle()) is var place
            && DistanceFromHome(place) <= DistanceFromHome(Position) && HasRoom(place) && Field.IsOpen(place))
            _stroll = place;
        if (_stroll == default || !Walk(_stroll, now))
            return;
        _stroll = default;
        _nextStroll = now + 2 + 6 * Field.Server.Random.NextDouble();
    }
}
