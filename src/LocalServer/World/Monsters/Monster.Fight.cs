namespace LocalServer;

// Each of its blows is told before it comes: it turns, winds up, strikes where it looked, and needs a moment afterwards.
public sealed partial class Monster
{
    /// <summary>Seconds that it lets go by between two blows at least, and how many more they may be.</summary>
    const double Pause = 0.4, MorePause = 0.8;

    /// <summary>How far the frightened run at a time, and how near somebody has to be for the blind to find him.</summary>
    const float Flight = 4, Touch = 2.5f;

    const int Magic = 2;

    readonly Dictionary<int, double> _cooling = [];
    SkillFacts? _begun;
    Vector3 _aim;
    int _inVain;

    /// <summary>Hears that a blow has hurt somebody, itself or one of its helpers too.</summary>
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

    // They take turns, and wait until the one before has its breath back: nobody could read two blows at once, and a sweep soon has a whole flock angry.
    // A gate reads nothing.
    bool IsItsTurn(Actor target, double now) =>
        LivesAlone || target is Monster || !Field.Monsters.Any(other => other != this && other._prey == target && (other._begun is not null || now < other._ready));

    /// <summary>One of the skills that are ready and reach so far, and first the one that was kept for now. A held monster does not rush.</summary>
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
        // A confused monster strikes the other way.
        var place = Afflictions.Has(Condition.Confusion) ? 2 * Position - target.Position : target.Position;
        Face(place);
        Show(Position);
        Say(skill);
        // Half a tick sooner, so that no rounding leaves a whole one between the end of the wind-up and the blow.
        _begun = skill;
        _aim = place;
        _busyUntil = now + skill.Skill.spellcasting_time - World.Tick / 2;
        _cooling[skill.No] = now + skill.Skill.cool_time;
        Field.Tell(this, new CastSpellResponsePacket
        {
            inSeatNumber = Seat, inSkillID = skill.No, inTarget = _aim, inPos = Position, targetPostSelected = true,
        });
    }

    // Whom it hits is found by the clients.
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
        // Clients move it by themselves in a blow, and may leave it elsewhere.
        _told = default;
    }
}
