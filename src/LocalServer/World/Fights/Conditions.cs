using FieldPlayerControllerInfo;

namespace LocalServer;

/// <summary>Actions that a status effect prevents.</summary>
[Flags]
public enum Hold { None = 0, Walking = 1, Skills = 2, Everything = 4 | Walking | Skills }

/// <summary>
/// A status effect that a skill may cause: its field in messages to clients, the resistance against it, and the actions that it prevents.
/// </summary>
public sealed record Condition(Condition.Tell Tells, Func<BuffAffectInfo, float>? Resistance, Hold Holds = Hold.None)
{
    public const string Stun = "stun", Sleep = "sleep", Petrification = "petrification", Stop = "stop", Detention = "detention", Silence = "silence",
        SealedSkill = "restrict_skill", SealedDash = "restrict_dash", Fear = "fear", Confusion = "confusion", Blind = "blind", Flash = "flash", Sick = "sick",
        AntiHeal = "antiHeal", Poison = "poison", Frostbite = "frostbite", Bleeding = "bleeding", Shock = "electricshock", Curse = "curse",
        Protection = "resist_condition", Guts = "guts";

    public delegate void Tell(ref ConditionInfo info, float seconds);

    /// <summary>
    /// All status effects, by the word that scripts use for them. In scripts, the word is followed by a chance in percent, and by seconds.
    /// </summary>
    public static readonly Dictionary<string, Condition> All = new()
    {
        [Stun] = new((ref info, seconds) => info.stun_restTime = seconds, sum => sum.addStunResistRate, Hold.Everything),
        [Sleep] = new((ref info, seconds) => info.sleep_restTime = seconds, sum => sum.addSleepResistRate, Hold.Everything),
        [Petrification] = new((ref info, seconds) => info.petrify_restTime = seconds, sum => sum.addPetrificationResistRate, Hold.Everything),
        [Stop] = new((ref info, seconds) => info.stop_restTime = seconds, sum => sum.addStopResistRate, Hold.Walking),
        [Detention] = new((ref info, seconds) => info.detain_restTime = seconds, sum => sum.addDetentionResistRate, Hold.Walking | Hold.Skills),
        [Silence] = new((ref info, seconds) => info.silence_restTime = seconds, sum => sum.addSilenceResistRate, Hold.Skills),
        [Fear] = new((ref info, seconds) => info.fear_restTime = seconds, sum => sum.addFearResistRate, Hold.Skills),
        [SealedSkill] = new((ref _, _) => { }, null),
        [SealedDash] = new((ref info, seconds) => info.restrictDash_restTime = seconds, sum => sum.addRestrictDashResistRate),
        [Confusion] = new((ref info, seconds) => info.confuse_restTime = seconds, sum => sum.addConfuseResistRate),
        [Blind] = new((ref info, seconds) => info.blind_restTime = seconds, sum => sum.addBlindResistRate),
        [Flash] = new((ref info, seconds) => info.flash_restTime = seconds, sum => sum.addFlashResistRate),
        [Sick] = new((ref info, seconds) => info.sick_restTime = seconds, null),
        [AntiHeal] = new((ref info, seconds) => info.antiHeal_restTime = seconds, sum => sum.addAntiHealResistRate),
        [Poison] = new((ref info, seconds) => info.poison_restTime = seconds, sum => sum.addPoisonResistRate),
        [Frostbite] = new((ref info, seconds) => info.frostbite_restTime = seconds, sum => sum.addFrostbiteResistRate),
        [Bleeding] = new((ref info, seconds) => info.bleed_restTime = seconds, sum => sum.addBleedingResistRate),
        [Shock] = new((ref info, seconds) => info.shock_restTime = seconds, sum => sum.addElectricshockResistRate),
        [Curse] = new((ref info, seconds) => info.curse_restTime = seconds, sum => sum.addCurseResistRate),
        [Protection] = new((ref info, seconds) => info.resistcond_restTime = seconds, null),
        [Guts] = new((ref info, seconds) => info.gutsStandby_restTime = seconds, null),
    };

    /// <summary>Whether the status effect is harmful.</summary>
    public static bool IsHarm(string word) => All.ContainsKey(word) && word is not (Protection or Guts);

    /// <summary>Whether the status effect does damage. Such effects even affect actors who resist all others.</summary>
    public static bool Hurts(string word) => word is Poison or Frostbite or Bleeding or Shock or Curse;
}
