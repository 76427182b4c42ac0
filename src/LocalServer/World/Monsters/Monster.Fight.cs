namespace LocalServer;

// Each of its blows is told before it comes: it turns, winds up, strikes where it looked, and needs a moment afterwards.
public sealed partial class Monster
{
    /// <summary>Seconds that it lets go by between two blows at least, and how many more they may be.</summary>
    const double Pause = 0.4, MorePause = 0.8;

    readonly Dictionary<int, double> cooling = [];
    SkillFacts? begun;
    Vector3 aim;
    int inVain;
    (SkillUse use, Player player, Vector3 place)? landing;

    /// <summary>Hears that a blow has hurt somebody.</summary>
    public void HasHurt() => inVain = 0;

    void Hunt(Player player, double now)
    {
        stroll = default;
        var distance = Vector3.Distance(player.Position with { Y = 0 }, Position with { Y = 0 });
        if (now >= ready && IsItsTurn(player, now) && Choose(distance, now) is { } skill)
            Begin(skill, player, now);
        else if (CanMove)
            Surround(player, now);
        else
            Show(Position);
    }

    // They take turns, and wait until the one before has its breath back: nobody could read two blows at once, and a sweep soon has a whole flock angry.
    bool IsItsTurn(Player player, double now) =>
        LivesAlone || !Field.Monsters.Any(other => other != this && other.prey == player && (other.begun is not null || now < other.ready));

    /// <summary>One of the skills that are ready and reach so far, and first what it has kept for now. Whoever is held does not rush.</summary>
    SkillFacts? Choose(float distance, double now)
    {
        var fitting = Array.FindAll(skills, skill => distance >= skill.Skill.min_range && distance <= skill.Skill.max_range
            && now >= cooling.GetValueOrDefault(skill.No) && (skill.Rush == 0 || CanMove)
            && HpPercent <= skill.Below && !skill.IsFarewell && (skill.Calls == 0 || MissingHelpers(skill) > 0));
        if (Array.Find(fitting, skill => skill.Below < 100 && !known.Contains(skill)) is { } kept)
            return kept;
        return fitting.Length == 0 ? null : fitting[Field.Server.Random.Next(fitting.Length)];
    }

    void Begin(SkillFacts skill, Player player, double now)
    {
        Face(player.Position);
        Show(Position);
        Say(skill);
        // Half a tick sooner, so that no rounding leaves a whole one between the end of the wind-up and the blow.
        (begun, aim, busyUntil) = (skill, player.Position, now + skill.Skill.spellcasting_time - World.Tick / 2);
        cooling[skill.No] = now + skill.Skill.cool_time;
        Field.Tell(this, new CastSpellResponsePacket
        {
            inSeatNumber = Seat, inSkillID = skill.No, inTarget = aim, inPos = Position, targetPostSelected = true,
        });
    }

    // Whoever stands still in front of it, strikes back and reports no blow, has a client that keeps silent about them.
    void Land(double now)
    {
        if (landing is not var (use, player, place) || now < use.End)
            return;
        landing = null;
        const float stir = 0.5f;
        if (use.Skill.Hurting is { } blow && !use.HasHit(player) && player is { IsAlive: true, HasLeft: false } && player.IsFighting(now)
            && Vector3.Distance(player.Position, place) < stir && Vector3.Distance(aim, place) < stir && Vector3.Distance(Position, place) < blow.Reach
            && player.KeepsSilent())
            Field.Server.Get<Hits>().Hurt(this, player, use.Skill, blow.Area, rate: 0);
    }

    // Whom it hits is found by the clients.
    void Strike(double now)
    {
        var skill = begun!;
        begun = null;
        inVain++;
        var use = Use(skill, now);
        landing = prey is null ? null : (use, prey, prey.Position);
        busyUntil = now + skill.Skill.invoke_time + skill.Skill.stiffen_time;
        ready = busyUntil + Pause + MorePause * Field.Server.Random.NextDouble();
        Field.Tell(this, new InvokeSkillWithDirectionResponsePacket
        {
            inSeatNumber = Seat, inSkillID = skill.No, inTarget = aim, inPos = Position, targetPostSelected = true,
        });
        for (var i = MissingHelpers(skill) - 1; i >= 0; i--)
            Field.Spawn(skill.Calls, Home, PlaceOfHelper(i, skill.CallCount), this);
        if (skill.Rush > 0)
            Slide((aim - Position with { Y = aim.Y }).Normalised() * skill.Rush);
        // Clients move it by themselves in a blow, and may leave it elsewhere.
        told = default;
    }
}
