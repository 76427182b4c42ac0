namespace FieldPlayerControllerInfo;

/// <summary>Remaining seconds of each status condition of a character, such as poison.</summary>
public struct ConditionInfo
{
    public float stun_restTime, poison_restTime, sleep_restTime, sick_restTime, resistcond_restTime;
    public RestrictSkillInfo[]? restrictSkills;
    public float antiHeal_restTime, frostbite_restTime, onDamage_restTime, bleed_restTime, silence_restTime, petrify_restTime,
        stop_restTime, shock_restTime, blind_restTime, flash_restTime, detain_restTime, confuse_restTime, fear_restTime,
        curse_restTime, restrictDash_restTime, gutsStandby_restTime, gutsRun_restTime;

    /// <summary>A blocked skill and the remaining seconds.</summary>
    public struct RestrictSkillInfo
    {
        public int skillItemNo;
        public float restTime;
    }

    public readonly bool is_sealed_skill => longest_restrict_skill_rest_time > 0;
    public readonly float longest_restrict_skill_rest_time => restrictSkills?.Select(skill => skill.restTime).Append(0).Max() ?? 0;
}
