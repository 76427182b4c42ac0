namespace LocalServer;

/// <summary>
/// Checks the hits that clients report. The attacker's client reports hits on monsters; the victim's client reports hits by monsters and
/// other players. A hit counts if the skill was really used, can reach the target, and has not hit it too often.
/// </summary>
public sealed class Hits : Feature
{
    /// <summary>Distance in metres by which client and server may disagree about positions.</summary>
    const float Tolerance = 4;

    /// <summary>Additional damage, as a fraction, for skills that belong to the character's own job branch.</summary>
    const float Practice = 0.1f;

    /// <summary>Fraction of a poisonous attack's damage that is dealt again each second. Also used for healing over time.</summary>
    const double Lasting = 0.2;

    public Hits(Server server) : base(server)
    {
        OnPlayer<HitAttackRequestPacket>((player, hit) => Judge(player, player.Field.Find(hit.out_defenderSeatNumber), player, hit));
        OnPlayer<HitDefenseRequestPacket>((player, hit) => Judge(player.Field.Find(hit.out_defenderSeatNumber), player, player, hit));
        server.Get<Bonuses>().Add((character, sum) => server.World.Find(character.No)?.Afflictions.AddTo(sum), passes: true);
    }

    void Judge(Actor? attacker, Actor? target, Player witness, HitReportRequestPacket hit)
    {
        if (attacker is not { IsAlive: true } || target is not { IsAlive: true } || hit.out_length is not (>= 0 and <= 1))
            return;
        if (attacker.FindUse(hit.skill_no, Server.Time) is not { } use || use.Skill.Find(hit.hitAreaNo) is not { } blow)
            return;
        if (!Reaches(attacker, target, use, blow))
            return;
        var hurts = blow.Area.isDamageSkill;
        if (hurts ? !attacker.MayHurt(target) || !IsTrusted(witness, target, blow.Area) : !attacker.IsFriendOf(target))
            return;
        if (hurts && attacker == witness && !target.IsMet(use, blow) && !witness.HasTheBenefitOfDoubt(Server.Time))
            return;
        if (!use.Count(target, blow))
            return;
        if (hurts)
        {
            if (target == witness)
                witness.OwnUp();
            Hurt(attacker, target, use.Skill, blow.Area, hit.out_length);
        }
        else if (attacker is Player helper && target is Player player)
            Help(helper, player, use.Skill, blow.Area);
    }

    static bool Reaches(Actor attacker, Actor target, SkillUse use, Blow blow)
    {
        var reach = blow.Reach * (1 + attacker.Afflictions.Share(Change.Reach)) + Tolerance;
        if (attacker is Player)
            reach += use.Skill.Dash;
        return Vector3.Distance(attacker.Position, target.Footing) <= reach;
    }

    // Hits on players are reported by the victim's client. The attacker's reports only count if the victim's client does not report.
    static bool IsTrusted(Player witness, Actor target, AttackCollisionElement area) =>
        target is not Player player || player == witness || player.IsDistrusted || area.isOwnerJudge;

    /// <summary>Applies the damage of an attack, and its other effects.</summary>
    public void Hurt(Actor attacker, Actor target, SkillFacts skill, AttackCollisionElement area, float rate)
    {
        var (damage, isCritical) = Damage.Of(attacker, target, area, rate);
        var skillfulness = Skillfulness(attacker, skill);
        damage = (long)(damage * skillfulness);
        Wounds.Strike(attacker, target, damage, area, isCritical);
        (attacker as Monster)?.NoteWound();
        if (!target.IsAlive)
            return;
        if (skill.ThrowsBack > 0)
            ThrowBack(attacker, target, skill.ThrowsBack);
        foreach (var command in skill.Script)
            target.Afflictions.Take(command, attacker, (long)(damage * Lasting), Server.Time, length: skillfulness);
    }

    /// <summary>
    /// Knocks the target of a strong attack back, and shows this to all players. If the target is a player, that player's client reports
    /// where the player lands.
    /// </summary>
    void ThrowBack(Actor attacker, Actor target, float distance)
    {
        var way = ((target.Position - attacker.Position) with { Y = 0 }).Normalised();
        if (way == Vector3.Zero || target.IsSteadfast || target is Monster { CanWalk: false })
            return;
        target.Field.Show(target, attacker, new CommandPacket("blow", (int)target.Seat, way.X, way.Y, way.Z, distance));
        if (target is Monster monster)
            monster.FlyBack(way * distance, Server.Time);
    }

    float Skillfulness(Actor by, SkillFacts skill) => by is Player player && skill.Skill.appropreFeatureNo > 0
        && Array.Exists(Server.Tables.jobData.FindJobSeries(player.Character.Job), job => job.id == skill.Skill.appropreFeatureNo) ? 1 + Practice : 1;

    /// <summary>Applies the healing of a skill, and its other effects.</summary>
    public void Help(Player helper, Player player, SkillFacts skill, AttackCollisionElement area)
    {
        var skillfulness = Skillfulness(helper, skill);
        var healing = (long)(Damage.Healing(helper, area) * skillfulness);
        if (area.isHealSkill)
            Wounds.Heal(helper, player, healing, area.hit_area_no);
        var source = Server.Skills.OnBar(helper.Character, skill.No);
        foreach (var command in skill.Script)
            player.Afflictions.Take(command, helper, (long)(healing * Lasting), Server.Time, source, skillfulness);
    }
}
