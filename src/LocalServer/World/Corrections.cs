namespace LocalServer;

/// <summary>
/// Limits that some maps set for the strength of players. If the minimum and the maximum are the same, all players are equally strong.
/// </summary>
static class Corrections
{
    public static FieldStatusElement? Of(Character character, Server server) => server.Tables.fieldStatusData.Find(character.Field);

    /// <summary>Limits the basic status values to the range allowed in the map, before all other values are calculated from them.</summary>
    public static void Limit(BuffAffectInfo sum, Character character, FieldStatusElement limits)
    {
        sum.addStr = Within(character.Str + sum.addStr, limits.adjust_min_str, limits.adjust_max_str) - character.Str;
        sum.addInt = Within(character.Int + sum.addInt, limits.adjust_min_int, limits.adjust_max_int) - character.Int;
        sum.addVit = Within(character.Vit + sum.addVit, limits.adjust_min_vit, limits.adjust_max_vit) - character.Vit;
        sum.addMen = Within(character.Men + sum.addMen, limits.adjust_min_men, limits.adjust_max_men) - character.Men;
        sum.addDex = Within(character.Dex + sum.addDex, limits.adjust_min_dex, limits.adjust_max_dex) - character.Dex;
    }

    /// <summary>
    /// In maps where all players are equally strong, only the effects of skills change damage, speed and SP. Bonuses from gear, guilds,
    /// passive skills and food are ignored.
    /// </summary>
    public static void Level(BuffAffectInfo sum, Afflictions effects)
    {
        var passing = new BuffAffectInfo();
        effects.AddTo(passing);
        sum.addPhyDamageUpRate = passing.addPhyDamageUpRate;
        sum.addMagDamageUpRate = passing.addMagDamageUpRate;
        sum.addDefRate = passing.addDefRate;
        sum.addMagDefRate = passing.addMagDefRate;
        sum.addPlayerAtkRate = passing.addPlayerAtkRate;
        sum.addPlayerDefRate = passing.addPlayerDefRate;
        sum.addPlayerRaceDamageUpRate = passing.addPlayerRaceDamageUpRate;
        sum.addPlayerRaceResistRate = passing.addPlayerRaceResistRate;
        sum.highElementUpStatusS = passing.highElementUpStatusS;
        sum.highElementResistStatusS = passing.highElementResistStatusS;
        sum.addMoveSpeedRate = passing.addMoveSpeedRate;
        sum.addAttackSpeedRate = passing.addAttackSpeedRate;
        sum.addCastSpeedRate = passing.addCastSpeedRate;
        sum.addCoolTimeSpeedRate = passing.addCoolTimeSpeedRate;
        sum.addSpCostRate = passing.addSpCostRate;
        sum.addMen = passing.addMen;
        sum.addMSP = passing.addMSP;
    }

    /// <summary>
    /// Limits the calculated values to the range allowed in the map. Marks the values that it has changed, so that players can see this.
    /// </summary>
    public static void Limit(ChrStatResponsePacket status, Character character, FieldStatusElement limits)
    {
        Limit(ref status.inMaxHP, ref status.field_change_max_hp, limits.adjust_min_hp, limits.adjust_max_hp);
        Limit(ref status.inMaxSP, ref status.field_change_max_sp, limits.adjust_min_sp, limits.adjust_max_sp);
        status.field_change_max_sp |= limits.isLevel;
        status.inHP = Math.Min(character.Hp ?? int.MaxValue, status.inMaxHP);
        status.inSP = Math.Min(character.Sp ?? int.MaxValue, status.inMaxSP);
        Limit(ref status.inAtkToPlayer, ref status.field_change_atkToPlayer, limits.adjust_min_minatk, limits.adjust_max_minatk);
        Limit(ref status.inAtkToMob, ref status.field_change_atkToMob, limits.adjust_min_maxatk, limits.adjust_max_maxatk);
        Limit(ref status.inMatkToPlayer, ref status.field_change_matkToPlayer, limits.adjust_min_minmatk, limits.adjust_max_minmatk);
        Limit(ref status.inMatkToMob, ref status.field_change_matkToMob, limits.adjust_min_maxmatk, limits.adjust_max_maxmatk);
        // These flags mark changes of the plain defence, although their names speak of multiplied defence ("mul"). The client's status page
        // reads them in this way.
        Limit(ref status.inAddPhysicDefToPlayer, ref status.field_change_mul_defToPlayer, limits.adjust_min_adddef, limits.adjust_max_adddef);
        Limit(ref status.inAddMdefToPlayer, ref status.field_change_mul_mdefToPlayer, limits.adjust_min_addmdef, limits.adjust_max_addmdef);
        Limit(ref status.inAddDefToMob, ref status.field_change_mul_defToMob, limits.adjust_min_out_brackets_def, limits.adjust_max_out_brackets_def);
        Limit(ref status.inAddMdefToMob, ref status.field_change_mul_mdefToMob, limits.adjust_min_out_brackets_mdef, limits.adjust_max_out_brackets_mdef);
        Limit(ref status.inHIT, ref status.isLevelSyncHit, Damage.HitFor(limits.adjust_min_critical), Damage.HitFor(limits.adjust_max_critical));
    }

    static void Limit(ref int value, ref bool isChanged, int least, int most)
    {
        var limited = Within(value, least, most);
        isChanged = limited != value;
        value = limited;
    }

    /// <summary>Limits the chance of a critical hit, in percent, to the range allowed in the map.</summary>
    public static double Critical(double chance, FieldStatusElement? limits) =>
        limits is null ? chance : Within((int)chance, limits.adjust_min_critical, limits.adjust_max_critical);

    // A maximum of 0 means no limit.
    static int Within(int value, int least, int most) => Math.Max(most > 0 ? Math.Min(value, most) : value, least);
}
