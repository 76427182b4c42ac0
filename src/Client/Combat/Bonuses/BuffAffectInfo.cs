/// <summary>Sum of all bonuses and penalties of the player's own character from equipment, skills and temporary effects.</summary>
public sealed partial class BuffAffectInfo
{
    /// <summary>
    /// Filled in two passes: Body reads the job number and the four general bonuses of each entry,
    /// and Skills later adds the two limit rates to the same entries.
    /// </summary>
    public JobBuffInfo[]? jobBuffS = [];
    public WeaponTypeBuffInfo[]? weaponTypeBuffS = [];
    public SkillAbilityBuffInfo[]? skillAbilityBuffInfoS = [];
    /// <summary>
    /// Both lists share one entry format, HighElementCaseStatus.Fields, so a change to that format
    /// affects both.
    /// </summary>
    public HighElementCaseStatus[]? highElementUpStatusS = [], highElementResistStatusS = [];
    public FeatureRingSkillBuffInfo[]? featureRingSkillBuffS = [];

    public int addBase5StatusLimitFix, addStrStatusLimitFix, addIntStatusLimitFix, addVitStatusLimitFix, addMenStatusLimitFix,
        addDexStatusLimitFix;

    /// <summary>
    /// Whether the server also sent the bonuses from before the level adjustment (level sync). If not, the fields below are copies of the
    /// current bonuses.
    /// </summary>
    public bool hasBeforeValue;
    /// <summary>
    /// Copied from addStr, addInt, addVit, addMen and addDex when hasBeforeValue is false, so
    /// readers can use these fields without checking the flag first.
    /// </summary>
    public int beforeAdjustLevelAddStr, beforeAdjustLevelAddInt, beforeAdjustLevelAddVit, beforeAdjustLevelAddMen, beforeAdjustLevelAddDex;

    /// <summary>
    /// BaseDamage reads these two, not EquipRanks, although their names suggest the latter.
    /// </summary>
    public float equipRankFeatureRing, equipRankResistCase;
    public float addPhyBaseDamagedUpRate, addMagBaseDamagedUpRate, addPhyBaseDamagedResistRate, addMagBaseDamagedResistRate;

    /// <summary>Bonuses that the message from the server does not contain.</summary>
    public int addHit;
    public float addDefRate, addMagDefRate;

    /// <summary>
    /// Skill points and stat points that the player has earned with achievements. The server's message does not contain them, so the client
    /// adds them.
    /// </summary>
    public int achieveSkillPoint, achieveStatusPoint;

    /// <summary>
    /// The first five fields arrive together in the job list. The two limit rates arrive later, in
    /// a separate run of values without job numbers.
    /// </summary>
    public struct JobBuffInfo
    {
        public int jobNo;
        public float addDamageUpRate, addResistRate;
        public int addDamageUpFix, addResistFix;
        public float addLimitDamageUpRate, addLimitDamageResistRate;
    }

    public struct WeaponTypeBuffInfo
    {
        public int weaponType;
        public float addDamageUpRate, addResistRate;
        public int addDamageUpFix, addResistFix;
    }

    public struct SkillAbilityBuffInfo
    {
        public int skillItemId;
        public float mobSkillRateFix, playerSkillRateFix, limitOverRateFix;
    }

    /// <summary>
    /// Has only the two rates and no fixed amounts, so Body reads its entries field by field
    /// instead of through Buff.
    /// </summary>
    public struct FeatureRingSkillBuffInfo
    {
        public int jobNo;
        public float addDamageUpRate, addResistRate;
    }

    /// <summary>
    /// The order of these calls is the layout of the message. The codec works through the data in
    /// sequence, so moving, adding or dropping a call shifts every value after it.
    /// </summary>
    public void Body(Codec c)
    {
        Totals(c);
        Races(c);
        c.List32(ref jobBuffS, (c, ref job) =>
        {
            c.I32(ref job.jobNo);
            Buff(c, ref job.addDamageUpRate, ref job.addResistRate, ref job.addDamageUpFix, ref job.addResistFix);
        });
        Ranges(c);
        c.List32(ref weaponTypeBuffS, (c, ref weapon) =>
        {
            c.I32(ref weapon.weaponType);
            Buff(c, ref weapon.addDamageUpRate, ref weapon.addResistRate, ref weapon.addDamageUpFix, ref weapon.addResistFix);
        });
        StatusLimits(c);
        Skills(c);
        EquipRanks(c);
        // The fallback in this step copies the current stat bonuses, so those must already have
        // their final values here.
        BeforeAdjustment(c);
        BaseDamage(c);
        c.List32(ref featureRingSkillBuffS, (c, ref job) =>
        {
            c.I32(ref job.jobNo);
            c.F32(ref job.addDamageUpRate);
            c.F32(ref job.addResistRate);
            // Moves past data in each entry that has no field here. Without this, the next entry's
            // jobNo would be taken from the skipped part.
            c.Skip(8);
        });
        Adjustment(c);
    }

    /// <summary>
    /// Shared by the job and weapon lists, whose entries continue in the same way after their key:
    /// two rates first, then two fixed amounts.
    /// </summary>
    static void Buff(Codec c, ref float damageRate, ref float resistRate, ref int damage, ref int resist)
    {
        c.F32(ref damageRate);
        c.F32(ref resistRate);
        c.I32(ref damage);
        c.I32(ref resist);
    }

    /// <summary>
    /// The value for all five stats comes first, then Str, Int, Vit, Men and Dex. All six are
    /// integers, so a swapped pair would compile and silently mix up the limits.
    /// </summary>
    void StatusLimits(Codec c)
    {
        c.I32(ref addBase5StatusLimitFix);
        c.I32(ref addStrStatusLimitFix);
        c.I32(ref addIntStatusLimitFix);
        c.I32(ref addVitStatusLimitFix);
        c.I32(ref addMenStatusLimitFix);
        c.I32(ref addDexStatusLimitFix);
    }

    void Skills(Codec c)
    {
        c.List32(ref skillAbilityBuffInfoS, (c, ref skill) =>
        {
            c.I32(ref skill.skillItemId);
            c.F32(ref skill.mobSkillRateFix);
            c.F32(ref skill.playerSkillRateFix);
            c.F32(ref skill.limitOverRateFix);
        });
        // This block has no count or job numbers of its own. It matches the entries of jobBuffS by
        // position, so the job list must be read before it and must not be sorted or filtered in
        // between. With three jobs, three pairs of rates follow.
        c.Each(jobBuffS, (c, ref job) =>
        {
            c.F32(ref job.addLimitDamageUpRate);
            c.F32(ref job.addLimitDamageResistRate);
        });
        c.List32(ref highElementUpStatusS, HighElementCaseStatus.Fields);
        c.List32(ref highElementResistStatusS, HighElementCaseStatus.Fields);
    }

    void BeforeAdjustment(Codec c)
    {
        // Must be asked before the first of the five values is read, because the message may end
        // here. If it does and addStr is 12, beforeAdjustLevelAddStr becomes 12 too.
        hasBeforeValue = c.More();
        if (!hasBeforeValue)
        {
            beforeAdjustLevelAddStr = addStr;
            beforeAdjustLevelAddInt = addInt;
            beforeAdjustLevelAddVit = addVit;
            beforeAdjustLevelAddMen = addMen;
            beforeAdjustLevelAddDex = addDex;
            return;
        }
        c.I32(ref beforeAdjustLevelAddStr);
        c.I32(ref beforeAdjustLevelAddInt);
        c.I32(ref beforeAdjustLevelAddVit);
        c.I32(ref beforeAdjustLevelAddMen);
        c.I32(ref beforeAdjustLevelAddDex);
    }

    /// <summary>
    /// After the two equipment ranks come both damage rates and then both resistance rates, each
    /// time physical before magic.
    /// </summary>
    void BaseDamage(Codec c)
    {
        c.F32(ref equipRankFeatureRing);
        c.F32(ref equipRankResistCase);
        c.F32(ref addPhyBaseDamagedUpRate);
        c.F32(ref addMagBaseDamagedUpRate);
        c.F32(ref addPhyBaseDamagedResistRate);
        c.F32(ref addMagBaseDamagedResistRate);
    }
}
