namespace LocalServer;

/// <summary>Calculates the damage or healing of a hit.</summary>
public static class Damage
{
    const double CriticalFactor = 1.5;

    /// <summary>Chance of a critical hit in percent without any HIT, and the HIT that raises it by one.</summary>
    const int LeastCritical = 4, HitOfAPercent = 4;

    /// <summary>
    /// Factor for healing in battles between players. Healing is reduced there because damage is lower too, and because healing never
    /// misses.
    /// </summary>
    const double HealingInBattle = 0.4;

    public static (long amount, bool isCritical) Of(Actor by, Actor target, AttackCollisionElement area, float rate) => (by, target) switch
    {
        (Player player, Monster monster) => OnMonster(player, monster, area, rate),
        (Player player, Player other) => Between(player, other, area, rate),
        (Monster monster, Player player) => (OnPlayer(monster, player, area, rate), false),
        _ => (Between((Monster)by, (Monster)target, area, rate), false),
    };

    public static (long amount, bool isCritical) OnMonster(Player by, Monster monster, AttackCollisionElement area, float rate)
    {
        var status = by.Status;
        var kind = monster.Kind;
        var random = by.Field.Server.Random;
        var (attack, defence) = IsMagic(area)
            ? (status.inMatkToMob * (1 + by.Bonuses.addMagDamageUpRate), kind.protector_magdef * monster.Afflictions.Defence("upMagDefRate"))
            : (status.inAtkToMob * (1 + by.Bonuses.addPhyDamageUpRate), kind.protector_phydef * monster.Afflictions.Defence("upDefRate"));
        var isCritical = IsCritical(by, by.Bonuses.addCriticalRate);
        var element = ElementOf(by, area);
        attack *= (1 + Share(by.Bonuses.highElementUpStatusS, element)) * (1 + Races.DamageTo(kind.race, by.Bonuses) + by.Bonuses.addMobAtkRate)
            * ElementWheel.Factor((ElementType)element, kind.GetElementType());
        return (Amount(attack * area.damage_monster_coefficient * (isCritical ? CriticalFactor : 1), area, rate, defence, random), isCritical);
    }

    public static long OnPlayer(Monster by, Player player, AttackCollisionElement area, float rate)
    {
        var status = player.Status;
        var kind = by.Kind;
        var random = player.Field.Server.Random;
        var defence = IsMagic(area) ? status.inAddMdefToMob * Math.Max(1 + player.Bonuses.addMagDefRate, 0)
            : status.inAddDefToMob * Math.Max(1 + player.Bonuses.addDefRate, 0);
        var element = ElementOf(by, area);
        var attack = Strength(by, area)
            * Math.Max(1 - Share(player.Bonuses.highElementResistStatusS, element) - Races.ProtectionFrom(kind.race, player.Bonuses), 0);
        return Amount(attack * area.damage_player_coefficient, area, rate, defence, random);
    }

    /// <summary>
    /// Damage between players. Players have less health than monsters but attack as strongly, so defence additionally reduces each hit by a
    /// percentage.
    /// </summary>
    public static (long amount, bool isCritical) Between(Player by, Player other, AttackCollisionElement area, float rate)
    {
        var status = other.Status;
        var (attack, defence, cut) = IsMagic(area)
            ? (by.Status.inMatkToPlayer * (1 + by.Bonuses.addMagDamageUpRate), status.inAddMdefToPlayer * Math.Max(1 + other.Bonuses.addMagDefRate, 0),
                CutOf(status.inMultipleMdefToPlayer, by))
            : (by.Status.inAtkToPlayer * (1 + by.Bonuses.addPhyDamageUpRate), status.inAddPhysicDefToPlayer * Math.Max(1 + other.Bonuses.addDefRate, 0),
                CutOf(status.inMultiplePhysicDefToPlayer, by));
        var isCritical = IsCritical(by, by.Bonuses.addCriticalRate - other.Bonuses.addCriticalResistRate);
        var element = ElementOf(by, area);
        attack *= (1 + Share(by.Bonuses.highElementUpStatusS, element)) * (1 + by.Bonuses.addPlayerRaceDamageUpRate + by.Bonuses.addPlayerAtkRate)
            * Math.Max(1 - Share(other.Bonuses.highElementResistStatusS, element) - other.Bonuses.addPlayerRaceResistRate - other.Bonuses.addPlayerDefRate, 0)
            * area.damage_player_coefficient * (1 - cut);
        return (Amount(attack * (isCritical ? CriticalFactor : 1), area, rate, defence * (1 - cut), by.Field.Server.Random), isCritical);
    }

    static long Between(Monster by, Monster other, AttackCollisionElement area, float rate) => Amount(Strength(by, area) * area.damage_monster_coefficient, area, rate,
        IsMagic(area) ? other.Kind.protector_magdef : other.Kind.protector_phydef, by.Field.Server.Random);

    /// <summary>
    /// Amount of healing. It depends on the higher of magical and physical attack, so that not only mages can heal. In battles, this is the
    /// attack against players, because some arenas make it equal for all.
    /// </summary>
    public static long Healing(Player by, AttackCollisionElement area)
    {
        var status = by.Status;
        if (!by.Field.IsBattle)
            return (long)(Math.Max(status.inMatkToMob, status.inAtkToMob) * area.damage_player_coefficient);
        return (long)(Math.Max(status.inMatkToPlayer, status.inAtkToPlayer) * area.damage_player_coefficient * HealingInBattle
            * (1 - CutOf(status.inMultipleMdefToPlayer, by)));
    }

    static float CutOf(int defence, Player player) => player.Field.Server.Tables.defMdefDamageCutData.FindPlayerCutRate(defence);

    /// <summary>HIT of a player who strikes critically this often, in percent.</summary>
    public static int HitFor(int chance) => Math.Max(chance - LeastCritical, 0) * HitOfAPercent;

    static bool IsCritical(Player by, float more) => 100 * by.Field.Server.Random.NextDouble()
        < Corrections.Critical(LeastCritical + by.Status.inHIT / (double)HitOfAPercent + 100 * more, Corrections.Of(by.Character, by.Field.Server));

    /// <summary>Element of an attack: its own element, or else that of the weapon or the monster.</summary>
    public static int ElementOf(Actor by, AttackCollisionElement area) => area.damage_element > 0 ? area.damage_element
        : by is Monster monster ? monster.Kind.atk_element_no
        : ((Player)by).Bonuses.equipElementType;

    static double Strength(Monster by, AttackCollisionElement area)
    {
        var (least, most) = IsMagic(area) ? (by.Kind.weapon_min_magatk, by.Kind.weapon_max_magatk) : (by.Kind.weapon_min_atk, by.Kind.weapon_max_atk);
        return (least + (most - least) * by.Field.Server.Random.NextDouble()) * by.Afflictions.Attack(IsMagic(area) ? "upMagAtkRate" : "upAtkRate");
    }

    // A player's bonus for an element. Element IDs above 10 are higher levels of the same elements.
    static float Share(HighElementCaseStatus[]? sums, int element) => Array.Find(sums ?? [], sum => sum.attribute == element % 10).value;

    static bool IsMagic(AttackCollisionElement area) => area.hit_attribute_type == AttackCollisionElement.DAMAGE_CHARACTERISTIC_MAGIC;

    // Calculates the damage of a hit. The rate is the target's distance from the centre of the attacked area, from 0 to 1, because damage
    // may be lower at the edge.
    static long Amount(double attack, AttackCollisionElement area, float rate, float defence, Random random) =>
        Math.Max((long)Math.Round(attack * double.Lerp(1, area.periphery_damage_coefficient, rate) * (0.9 + 0.2 * random.NextDouble()) - defence), 1);
}
