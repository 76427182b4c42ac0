/*
 * Strike and Heal first change the target's health and then call Show, because the packet carries
 * the percentage that is left afterwards. Strike goes on to wake a survivor or to handle a defeat,
 * and finally reports the hit to the room and the rankings. Healing travels in the same packet as
 * damage, as a negative number.
 */
namespace LocalServer;

/// <summary>Applies damage and healing, shows them to all players, and handles the consequences.</summary>
public static class Wounds
{
    /// <summary>
    /// Without an area, the hit is shown with area 0 and element 0.
    /// </summary>
    public static void Strike(Actor by, Actor target, long damage, AttackCollisionElement? area = null, bool isCritical = false)
    {
        var now = target.Field.Server.Time;
        // Leaves 1 health: a hit of 80 on 50 becomes 49. At 1 health the damage becomes 0, and the
        // method ends below without showing anything.
        if (damage >= target.Hp && target.Afflictions.Survives(now))
            damage = target.Hp - 1;
        if (damage <= 0)
            return;
        // Must be calculated before the hit lowers the health. A hit of 80 on 50 takes 50; the
        // room is told this number, while clients and the rankings get the full 80.
        var taken = Math.Min(damage, target.Hp);
        if (target is Player player)
            player.Hurt(damage, now);
        else if (target is Monster monster)
            monster.Hurt(by, damage);
        Show(by, target, damage, area?.hit_area_no ?? 0, isCritical, element: area is null ? 0 : Damage.ElementOf(by, area));
        if (target.IsAlive)
            target.Afflictions.Wake(now);
        else if (target is Monster dead)
        {
            dead.TakeLeave();
            try
            {
                Loot.Share(dead);
            }
            finally
            {
                // The defeated monster is removed even if giving the rewards fails, for example because the disk is full.
                dead.Field.Bury(dead, now);
            }
        }
        else
        {
            target.Afflictions.Clear(now);
            if (target is Player { Character.Mount: not 0 } rider)
                rider.Dismount();
            if (target is Player fallen)
            {
                fallen.TakeOwnShape();
                Deeds.Note(fallen, AchieveType.OverallDead);
            }
        }
        target.Field.Room?.NoteBlow(by, target, taken);
        if (!target.IsAlive && by is Player slayer && target is Player slain)
            Defeats.Tell(slayer, slain);
        if (by is Player { Character: var striker } && target is Monster)
            target.Field.Server.Get<Rankings>().Offer(striker, TotalRankingElement.RankingType.MaxDamage, damage);
    }

    public static void Heal(Actor by, Player player, long hp, long area = 0)
    {
        // The cast drops fractions, and the limit prevents healing beyond the maximum: 100 at a
        // factor of 0.5 gives 50, but only 30 if just 30 are missing.
        hp = Math.Min((long)(hp * player.Afflictions.Healing), player.MaxHp - player.Hp);
        // At full health, nothing is noted or shown.
        if (hp == 0)
            return;
        player.Heal(hp);
        player.Field.Room?.NoteHealing(by, hp);
        Show(by, player, -hp, area, isCritical: false);
    }

    /// <summary>Shows that a monster has recovered completely: its health bar is filled, but no number appears.</summary>
    public static void ShowRecovery(Monster monster, long hp) => Show(monster, monster, -hp, 0, isCritical: false, isRead: false);

    static void Show(Actor by, Actor target, long damage, long area, bool isCritical, bool isRead = true, int element = 0)
    {
        target.Field.Show(target, by, new HitSkillResponsePacket
        {
            inHitSeatNumber = target.Seat,
            inHitAreaNo = area,
            inDamage = damage,
            inHitHpPercent = target.HpPercent,
            criticaled = isCritical,
            viewDamage = isRead,
            atkElementNo = (byte)element,
            defElementNo = (byte)(target is Monster { Kind: var other } ? other.def_element_no : 0),
            res_owner_seat_no = by.Seat,
        });
        (target as Player)?.NoteToldLife();
    }
}
