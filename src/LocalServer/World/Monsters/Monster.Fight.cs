namespace LocalServer;

// Attacks of monsters. Players can see each attack coming: the monster turns, prepares, strikes in the direction in which it looked, and
// then pauses for a moment.
public sealed partial class Monster
{
    /// <summary>Minimum seconds between two attacks; maximum random addition.</summary>
    const double Pause = 0.4, MorePause = 0.8;

    /// <summary>
    /// Distance in metres that a frightened monster runs at a time; distance at which a blinded monster still notices its target.
    /// </summary>
    const float Flight = 4, Touch = 2.5f;

    const int Magic = 2;

    readonly Dictionary<int, double> _cooling = [];
    SkillFacts? _begun;
    Vector3 _aim;
    int _inVain;

    /// <summary>
    /// Called when the monster or one of its helpers has hurt an opponent or was hurt. Targets that it had given up can then be attacked
    /// again.
    /// </summary>
    public void NoteWound()
    {
        _inVain = 0;
        _missed.Clear();
    }

    void Hunt(Actor target, double now)
    {
        _stroll = default;
        if (target == Goal && IsOnRoute(now))
            return;
        var distance = Vector3.Distance(target.Position with { Y = 0 }, Position with { Y = 0 });
        if (Afflictions.Has(Condition.Fear) && CanMove)
            Walk(Position + (Position - target.Position with { Y = Position.Y }).Normalised() * Flight, now);
        else if (Afflictions.IsBlind && distance > Touch)
            Show(Position);
        else if (now >= _ready && IsItsTurn(target, now) && Choose(distance, now) is { } skill)
            Begin(skill, target, now);
        else if (CanMove)
            Surround(target, now);
        else
            Show(Position);
    }

    // Whether the monster may attack now. Only one monster at a time attacks a player, because a single sweep of a sword can anger a whole
    // group, and nobody could dodge all their attacks at once. Bosses do not wait for their turn, and neither do monsters that attack other
    // monsters, such as gates.
    bool IsItsTurn(Actor target, double now) =>
        LivesAlone || target is Monster || !Field.Monsters.Any(other => other != this && other._prey == target && (other._begun is not null || now < other._ready));

    /// <summary>
    /// Chooses a random skill that is ready and has the right range. Skills reserved for low health come first, if they were not used yet.
    /// Monsters that cannot move do not use skills that move them forward.
    /// </summary>
    SkillFacts? Choose(float distance, double now)
    {
        var fitting = Array.FindAll(_skills, skill => distance >= skill.Skill.min_range && distance <= skill.Skill.max_range && CanUse(skill, now));
        if (Array.Find(fitting, skill => skill.Below < 100 && !_known.Contains(skill)) is { } kept)
            return kept;
        return fitting.Length == 0 ? null : fitting[Field.Server.Random.Next(fitting.Length)];
    }

    bool CanUse(SkillFacts skill, double now)
    {
        if (skill.IsFarewell || now < _cooling.GetValueOrDefault(skill.No) || HpPercent > skill.Below)
            return false;
        if (skill.Rush > 0 && (!CanMove || Afflictions.Has(Condition.SealedDash)))
            return false;
        if (skill.Skill.characteristicType == Magic && Afflictions.Holds(Hold.Skills))
            return false;
        return skill.Calls == 0 || MissingHelpers(skill) > 0;
    }

    void Begin(SkillFacts skill, Actor target, double now)
    {
        // A confused monster strikes in the opposite direction.
        var place = Afflictions.Has(Condition.Confusion) ? 2 * Position - target.Position : target.Position;
        Face(place);
        Show(Position);
        Say(skill);
        // The preparation ends half a server step earlier, so that rounding cannot delay the attack by a whole step.
        _begun = skill;
        _aim = place;
        _busyUntil = now + skill.Skill.spellcasting_time - World.Tick / 2;
        _cooling[skill.No] = now + skill.Skill.cool_time;
        Field.Tell(this, new CastSpellResponsePacket
        {
            inSeatNumber = Seat, inSkillID = skill.No, inTarget = _aim, inPos = Position, targetPostSelected = true,
        });
    }

    // Shows the attack to the clients. They report whom it hits.
    void Strike(double now)
    {
        var skill = _begun!;
        _begun = null;
        _inVain++;
        var use = Use(skill, _aim, now);
        if (_prey is not null)
            Aim(use, _prey);
        _busyUntil = now + skill.Skill.invoke_time + skill.Skill.stiffen_time;
        _ready = _busyUntil + Pause + MorePause * Field.Server.Random.NextDouble();
        Field.Tell(this, new InvokeSkillWithDirectionResponsePacket
        {
            inSeatNumber = Seat, inSkillID = skill.No, inTarget = _aim, inPos = Position, targetPostSelected = true,
        });
        for (var i = MissingHelpers(skill) - 1; i >= 0; i--)
            Field.Spawn(skill.Calls, Home, PlaceOfHelper(i, skill.CallCount), this);
        if (skill.Rush > 0)
            Slide((_aim - Position with { Y = _aim.Y }).Normalised() * skill.Rush);
        // Clients move the monster on their own during an attack, so its position has to be sent again afterwards.
        _told = default;
    }
}
