namespace LocalServer;

/// <summary>Works out how much a hit takes, or gives.</summary>
static class Damage
{
    const double CriticalFactor = 1.5;

    public static (long amount, bool isCritical) OnMonster(Player by, MonsterElement monster, AttackCollisionElement area, float rate)
    {
        var (status, random) = (by.Status, by.Field.Server.Random);
        var (attack, defence) = IsMagic(area) ? (status.inMatkToMob, monster.protector_magdef) : (status.inAtkToMob, monster.protector_phydef);
        var isCritical = 100 * random.NextDouble() < 4 + status.inBaseDEX / 4.0;
        return (Amount(attack * area.damage_monster_coefficient * (isCritical ? CriticalFactor : 1), area, rate, defence, random), isCritical);
    }

    public static long OnPlayer(MonsterElement by, Player player, AttackCollisionElement area, float rate)
    {
        var (status, random) = (player.Status, player.Field.Server.Random);
        var (least, most, defence) = IsMagic(area)
            ? (by.weapon_min_magatk, by.weapon_max_magatk, status.inAddMdefToMob)
            : (by.weapon_min_atk, by.weapon_max_atk, status.inAddDefToMob);
        return Amount((least + (most - least) * random.NextDouble()) * area.damage_player_coefficient, area, rate, defence, random);
    }

    /// <summary>What a healing gives back.</summary>
    public static long Healing(Player by, AttackCollisionElement area) => (long)(by.Status.inMatkToMob * area.damage_player_coefficient);

    static bool IsMagic(AttackCollisionElement area) => area.hit_attribute_type == AttackCollisionElement.DAMAGE_CHARACTERISTIC_MAGIC;

    // The rate tells how far from the middle of the volume the target stood.
    static long Amount(double attack, AttackCollisionElement area, float rate, int defence, Random random) =>
        Math.Max((long)Math.Round(attack * double.Lerp(1, area.periphery_damage_coefficient, rate) * (0.9 + 0.2 * random.NextDouble())) - defence, 1);
}
