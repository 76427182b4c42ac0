namespace LocalServer;

/// <summary>
/// Clients find out who was hit, and report it: the attacker for what players do, the victim for what monsters do. A hit
/// counts when the skill was really used, can reach so far, and has not hit as often as it can.
/// </summary>
public sealed class Hits : Feature
{
    /// <summary>Client and server disagree a little about where everybody stands.</summary>
    const float Tolerance = 4;

    public Hits(Server server) : base(server)
    {
        OnPlayer<HitAttackRequestPacket>((player, hit) =>
        {
            if (player.Field.Find(hit.out_defenderSeatNumber) is { } target && Judge(player, target, hit) is { } area)
            {
                if (target is Monster monster && area.isDamageSkill)
                    Hurt(player, monster, area, hit);
                else if (target == player && area.isHealSkill)
                    Heal(player, area, hit);
            }
        });
        OnPlayer<HitDefenseRequestPacket>((player, hit) =>
        {
            if (player.Field.Find(hit.out_defenderSeatNumber) is Monster monster && Judge(monster, player, hit) is { isDamageSkill: true } area)
                Hurt(monster, player, area, hit);
        });
    }

    AttackCollisionElement? Judge(Actor attacker, Actor target, HitReportRequestPacket hit)
    {
        if (!attacker.IsAlive || !target.IsAlive || !(hit.out_length is >= 0 and <= 1))
            return null;
        return attacker.FindUse(hit.skill_no, Server.Time) is { } use && use.Skill.Find(hit.hitAreaNo) is { } blow
            && Vector3.Distance(attacker.Position, target.Position) <= blow.Reach + Tolerance && use.Count(target, blow)
            ? blow.Area : null;
    }

    void Hurt(Player player, Monster monster, AttackCollisionElement area, HitReportRequestPacket hit)
    {
        var (damage, isCritical) = Damage.OnMonster(player, monster.Kind, area, hit.out_length);
        monster.Hurt(player, damage);
        Show(player, monster, damage, hit, isCritical, monster.Kind.def_element_no);
        if (monster.IsAlive)
        {
            if (ThrowBack(player, monster, hit.skill_no) is { } way)
                monster.FlyBack(way, Server.Time);
            return;
        }
        Loot.Share(monster);
        monster.Field.Bury(monster, Server.Time);
    }

    void Hurt(Monster monster, Player player, AttackCollisionElement area, HitReportRequestPacket hit)
    {
        var damage = Damage.OnPlayer(monster.Kind, player, area, hit.out_length);
        player.Hurt(damage, Server.Time);
        Show(monster, player, damage, hit, isCritical: false, element: 0);
        if (player.IsAlive)
            ThrowBack(monster, player, hit.skill_no);
    }

    /// <summary>Lets a hard blow throw its target back. All see it; where a player comes to rest, its client tells.</summary>
    Vector3? ThrowBack(Actor attacker, Actor target, int skill)
    {
        var way = ((target.Position - attacker.Position) with { Y = 0 }).Normalised();
        if (Server.Skills.Find(skill) is not { ThrowsBack: > 0 and var distance } || way == Vector3.Zero || target is Monster { CanWalk: false })
            return null;
        target.Field.Show(target, attacker, new CommandPacket("blow", (int)target.Seat, way.X, way.Y, way.Z, distance));
        return way * distance;
    }

    void Heal(Player player, AttackCollisionElement area, HitReportRequestPacket hit)
    {
        var healing = Math.Min(Damage.Healing(player, area), player.MaxHp - player.Hp);
        player.Heal(healing);
        Show(player, player, -healing, hit, isCritical: false, element: 0);
    }

    static void Show(Actor attacker, Actor target, long damage, HitReportRequestPacket hit, bool isCritical, int element) =>
        target.Field.Show(target, attacker, new HitSkillResponsePacket
        {
            inHitSeatNumber = target.Seat,
            inHitAreaNo = hit.hitAreaNo,
            inDamage = damage,
            inHitHpPercent = target.HpPercent,
            criticaled = isCritical,
            atkElementNo = (byte)(attacker is Monster monster ? monster.Kind.atk_element_no : 0),
            defElementNo = (byte)element,
            res_owner_seat_no = attacker.Seat,
        });
}
