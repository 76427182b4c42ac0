using static BuffIconElement.Target;

namespace LocalServer;

/// <summary>
/// A status value that skills raise or lower temporarily: how it changes the sum of bonuses, in which message field clients receive it, and
/// its icon.
/// </summary>
public sealed record Change(Action<BuffAffectInfo, float> Add, Change.Tell? Tells = null, BuffIconElement.Target? Icon = null, Func<BuffAffectInfo, float>? Resistance = null)
{
    public const string Speed = "upSpeedRate", Reach = "upRangeRate", Regeneration = "Regene", BrokenArmour = "armor_break", BrokenWeapon = "weapon_break", Hiding = "hide",
        Rolling = "rolling_up", Size = "upScaleRate", Cost = "sp_costAdd_rate";

    public delegate void Tell(ref ServerBufInfo info, float share, float seconds);

    /// <summary>
    /// All temporary changes, by the word that scripts use for them. In scripts, the word is followed by percent and seconds; for <see
    /// cref="Regeneration"/> only by seconds.
    /// </summary>
    public static readonly Dictionary<string, Change> All = new()
    {
        ["upAtkRate"] = new((sum, share) => sum.addPhyDamageUpRate += share, Icon: ATK, Resistance: sum => sum.addAtkDownResistRate),
        ["upMagAtkRate"] = new((sum, share) => sum.addMagDamageUpRate += share, Icon: MATK, Resistance: sum => sum.addMagAtkDownResistRate),
        ["upDefRate"] = new((sum, share) => sum.addDefRate += share, Icon: DEF, Resistance: sum => sum.addDefDownResistRate),
        ["upMagDefRate"] = new((sum, share) => sum.addMagDefRate += share, Icon: MDEF, Resistance: sum => sum.addMagDefDownResistRate),
        [Speed] = new((sum, share) => sum.addMoveSpeedRate += share,
            (ref info, share, seconds) => (info.speed_val, info.speed_restTime) = (share, seconds), SPEED, sum => sum.addSpeedDownResistRate),
        ["upAttackSpeedRate"] = new((sum, share) => sum.addAttackSpeedRate += share,
            (ref info, share, seconds) => (info.attackSpeed_val, info.attackSpeed_restTime) = (share, seconds), ATTACK_SPEED, sum => sum.addAtkSpdDownResistRate),
        ["upCastSpeedRate"] = new((sum, share) => sum.addCastSpeedRate += share,
            (ref info, share, seconds) => (info.castSpeed_val, info.castSpeed_restTime) = (share, seconds), CAST_SPEED, sum => sum.addCastSpeedDownResistRate),
        ["upCoolSpeedRate"] = new((sum, share) => sum.addCoolTimeSpeedRate += share,
            (ref info, share, seconds) => (info.coolSpeed_val, info.coolSpeed_restTime) = (share, seconds), COOL_SPEED, sum => sum.addCoolTimeSpeedDownResistRate),
        ["upChargeSpeedRate"] = new((_, _) => { }, (ref info, share, seconds) => (info.chargeSpeed_val, info.chargeSpeed_restTime) = (share, seconds), CHARGE_SPEED),
        [Cost] = new((sum, share) => sum.addSpCostRate += share, Icon: COSTCUT),
        [Rolling] = new((_, _) => { }, Icon: ROLLING),
        [Size] = new((_, _) => { }, Icon: SIZE),
        [Reach] = new((_, _) => { }, (ref info, share, seconds) => (info.rangeRate_val, info.rangeRate_restTime) = (share, seconds), RANGE_RATE),
        [BrokenArmour] = new((sum, share) => (sum.addDefRate, sum.addMagDefRate) = (sum.addDefRate - share, sum.addMagDefRate - share),
            (ref info, share, seconds) => (info.armorRate_val, info.armorRate_restTime) = (-share, seconds), Resistance: sum => sum.addArmorBreakResistRate),
        [BrokenWeapon] = new((sum, share) => (sum.addPhyDamageUpRate, sum.addMagDamageUpRate) = (sum.addPhyDamageUpRate - share, sum.addMagDamageUpRate - share),
            (ref info, share, seconds) => (info.weaponRate_val, info.weaponRate_restTime) = (-share, seconds), Resistance: sum => sum.addWeaponBreakResistRate),
        [Hiding] = new((_, _) => { }, (ref info, share, seconds) => (info.hide_walkRate, info.hide_restTime) = (share, seconds)),
        [Regeneration] = new((_, _) => { }, (ref info, _, seconds) => info.regene_restTime = seconds),
    };

    /// <summary>Whether the change weakens its target.</summary>
    public static bool IsHarm(string word, float percent) => word is BrokenArmour or BrokenWeapon || word != Hiding && (word == Cost ? percent > 0 : percent < 0);
}
