namespace LocalServer;

/// <summary>Works out how much a hit takes, or gives.</summary>
public static class Damage
{
    const double CriticalFactor = 1.5;

    public static (long amount, bool isCritical) OnMonster(Player by, Monster monster, AttackCollisionElement area, float rate)
    {
        var (status, kind, random) = (by.Status, monster.Kind, by.Field.Server.Random);
        var (attack, defence) = IsMagic(area)
            ? (status.inMatkToMob * (1 + by.Bonuses.addMagDamageUpRate), kind.protector_magdef * monster.Afflictions.Defence("upMagDefRate"))
            : (status.inAtkToMob * (1 + by.Bonuses.addPhyDamageUpRate), kind.protector_phydef * monster.Afflictions.Defence("upDefRate"));
        var isCritical = 100 * random.NextDouble() < 4 + (status.inBaseDEX + status.inRevisionDEX) / 4.0;
        // A blow without an element of its own has that of the weapon.
        var element = area.damage_element > 0 ? area.damage_element : by.Bonuses.equipElementType;
        attack *= (1 + Share(by.Bonuses.highElementUpStatusS, element)) * (1 + Races.DamageTo(kind.race, by.Bonuses))
            * ElementWheel.Factor((ElementType)element, kind.GetElementType());
        return (Amount(attack * area.damage_monster_coefficient * (isCritical ? CriticalFactor : 1), area, rate, defence, random), isCritical);
    }

    public static long OnPlayer(Monster by, Player player, AttackCollisionElement area, float rate)
    {
        var (status, kind, random) = (player.Status, by.Kind, player.Field.Server.Random);
        var (least, most, defence) = IsMagic(area)
            ? (kind.weapon_min_magatk, kind.weapon_max_magatk, status.inAddMdefToMob * Math.Max(1 + player.Bonuses.addMagDefRate, 0))
            : (kind.weapon_min_atk, kind.weapon_max_atk, status.inAddDefToMob * Math.Max(1 + player.Bonuses.addDefRate, 0));
        var element = area.damage_element > 0 ? area.damage_element : kind.atk_element_no;
        var attack = (least + (most - least) * random.NextDouble())
            * Math.Max(1 - Share(player.Bonuses.highElementResistStatusS, element) - Races.ProtectionFrom(kind.race, player.Bonuses), 0);
        return Amount(attack * area.damage_player_coefficient, area, rate, defence, random);
    }

    /// <summary>What a healing gives back. Whoever is no mage heals with the strength that it has.</summary>
    public static long Healing(Player by, AttackCollisionElement area) =>
        (long)(Math.Max(by.Status.inMatkToMob, by.Status.inAtkToMob) * area.damage_player_coefficient);

    // What somebody has for the element of a blow.
    static float Share(HighElementCaseStatus[]? sums, int element) => Array.Find(sums ?? [], sum => sum.attribute == element % 10).value;

    static bool IsMagic(AttackCollisionElement area) => area.hit_attribute_type == AttackCollisionElement.DAMAGE_CHARACTERISTIC_MAGIC;

    // The rate tells how far from the middle of the volume the target stood.
    static long Amount(double attack, AttackCollisionElement area, float rate, float defence, Random random) =>
        Math.Max((long)Math.Round(attack * double.Lerp(1, area.periphery_damage_coefficient, rate) * (0.9 + 0.2 * random.NextDouble()) - defence), 1);
}
