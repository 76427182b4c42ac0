// Limits for bonuses in percent, which players see next to their own bonuses; 0 means no limit.
public sealed partial class ConstData
{
    /// <summary>
    /// Supplies the bounds for percentage bonuses, one lookup per property, with 0 as the default
    /// so that a limit without a configured value does not bind. The properties share no state and
    /// keep no result here: each read calls GetValue again. The default is written 0f so that the
    /// lookup is typed float; a plain 0 would ask for an int and still compile, because int
    /// converts to float implicitly.
    /// </summary>
    public float raceDamageRateMax => GetValue("RaceDamageRateMax", 0f);
    public float raceDamageRateMin => GetValue("RaceDamageRateMin", 0f);
    /// <summary>
    /// Max and Min are looked up separately and not compared here. With a Max of 300 and a Min of
    /// 0, only the upper side is bounded; the 0 is not a floor of zero percent.
    /// </summary>
    public float distanceTypeDamageRateMax => GetValue("DistanceTypeDamageRateMax", 0f);
    public float distanceTypeDamageRateMin => GetValue("DistanceTypeDamageRateMin", 0f);
    /// <summary>
    /// The key is the prefix StatusFinalLimit_ plus the property name without "limit". Keys are
    /// plain text, so the compiler does not notice a misspelt one.
    /// </summary>
    public float limitDamageByPhsRate => GetValue("StatusFinalLimit_DamageByPhsRate", 0f);
    public float limitResistPhyRate => GetValue("StatusFinalLimit_ResistPhyRate", 0f);
    public float limitDamageMagPhsRate => GetValue("StatusFinalLimit_DamageMagPhsRate", 0f);
    public float limitResistMagRate => GetValue("StatusFinalLimit_ResistMagRate", 0f);
    public float limitResistAtkDownRate => GetValue("StatusFinalLimit_ResistAtkDownRate", 0f);
    public float limitResistMatkDownRate => GetValue("StatusFinalLimit_ResistMatkDownRate", 0f);
    public float limitResistDefDownRate => GetValue("StatusFinalLimit_ResistDefDownRate", 0f);
    public float limitResistMdefDownRate => GetValue("StatusFinalLimit_ResistMdefDownRate", 0f);
    public float limitResistStrDownRate => GetValue("StatusFinalLimit_ResistStrDownRate", 0f);
    public float limitResistIntDownRate => GetValue("StatusFinalLimit_ResistIntDownRate", 0f);
    public float limitResistVitDownRate => GetValue("StatusFinalLimit_ResistVitDownRate", 0f);
    public float limitResistMenDownRate => GetValue("StatusFinalLimit_ResistMenDownRate", 0f);
    public float limitResistDexDownRate => GetValue("StatusFinalLimit_ResistDexDownRate", 0f);
    public float calcUpElementDamageMax => GetValue("CalcUpElementDamageMax", 0f);
    public float calcDamageResistMax => GetValue("CalcDamageResistMax", 0f);
    public float jobDamageRateMax => GetValue("JobDamageRateMax", 0f);
    public float jobDamageRateMin => GetValue("JobDamageRateMin", 0f);
    /// <summary>
    /// A speed bonus and the resistance to its reduction have separate limits, so changing one
    /// leaves the other as it is.
    /// </summary>
    public float limitAttackSpeedRate => GetValue("StatusFinalLimit_AttackSpeedRate", 0f);
    public float limitResistAtkSpdDownRate => GetValue("StatusFinalLimit_ResistAtkSpdDownRate", 0f);
    public float limitMoveSpeedRate => GetValue("StatusFinalLimit_MoveSpeedRate", 0f);
    public float limitResistSpeedDownRate => GetValue("StatusFinalLimit_ResistSpeedDownRate", 0f);
    public float limitWeaponCriticalRate => GetValue("StatusFinalLimit_WeaponCriticalRate", 0f);
    public float limitProtectorCriticalRate => GetValue("StatusFinalLimit_ProtectorCriticalRate", 0f);
    public float limitCastSpeedRate => GetValue("StatusFinalLimit_CastSpeedRate", 0f);
    public float limitResistCastSpeedDownRate => GetValue("StatusFinalLimit_ResistCastSpeedDownRate", 0f);
    public float limitCoolSpeedRate => GetValue("StatusFinalLimit_CoolSpeedRate", 0f);
    public float limitResistCoolSpeedDownRate => GetValue("StatusFinalLimit_ResistCoolSpeedDownRate", 0f);
    public float limitResistWeaponBreakRate => GetValue("StatusFinalLimit_ResistWeaponBreakRate", 0f);
    public float limitResistArmorBreakRate => GetValue("StatusFinalLimit_ResistArmorBreakRate", 0f);
}
