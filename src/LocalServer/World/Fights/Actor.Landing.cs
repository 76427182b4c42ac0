namespace LocalServer;

// Whom a blow hits, clients find out. Some must hit all the same: those whose victim's client keeps silent, and those between monsters, which
// nobody reports.
public abstract partial class Actor
{
    /// <summary>A smaller move does not count as stepping aside.</summary>
    protected const float Stir = 0.5f;

    readonly Queue<Landing> landings = [];

    /// <summary>How far from its middle it can be hit.</summary>
    protected virtual float Radius => 0;

    /// <summary>Remembers at whom a blow goes that has just begun.</summary>
    protected void Aim(SkillUse use, Actor target, Vector3 aim) => landings.Enqueue(new(use, target, target.Position, aim));

    /// <summary>Lets the blows count that had to hit by now.</summary>
    protected void Land(double now)
    {
        while (landings.TryPeek(out var landing) && now >= (landing.Target is Player ? landing.Use.End : landing.Use.Over))
        {
            landings.Dequeue();
            if (landing.Use.Skill.Hurting is { } blow && MustHit(landing, blow, now))
                Field.Server.Get<Hits>().Hurt(this, landing.Target, landing.Use.Skill, blow.Area, rate: 0);
        }
    }

    // A client whose player stands still in front of a monster, strikes back and reports no blow, keeps silent about them.
    bool MustHit(Landing landing, Blow blow, double now)
    {
        var (use, target, place, aim) = landing;
        if (use.HasHit(target) || target is not { IsAlive: true, HasLeft: false } || !MayHurt(target) || Vector3.Distance(Position, target.Position) >= blow.Reach + target.Radius)
            return false;
        return target is not Player player || player.IsFighting(now) && Vector3.Distance(player.Position, place) < Stir && Vector3.Distance(aim, place) < Stir
            && player.KeepsSilent();
    }

    sealed record Landing(SkillUse Use, Actor Target, Vector3 Place, Vector3 Aim);
}
