/// <summary>
/// A skill that the player's own character can use, with its variants for each charge level and situation (standing, jumping or riding),
/// and its cooldown.
/// </summary>
public sealed class SkillInstance
{
    const int ChargeLevels = 4;

    readonly SkillElement?[,] skills = new SkillElement?[ChargeLevels, 3];

    /// <summary>Seconds from each charge level to the next one at normal speed.</summary>
    readonly float[] chargeTimes = new float[ChargeLevels - 1];

    double coolStartTime;
    float coolTime;

    /// <summary>
    /// Whether the character has learned the skill; whether to allow the skill without having learned it; whether to allow it with any
    /// weapon.
    /// </summary>
    public bool isLearned = true, ignoreLearned, isIgnoreWeaponCheck;

    public enum ActionState { NORMAL, JUMPING, RIDING }

    public SkillInstance()
    {
    }

    public SkillInstance(SkillItemElement skillItem) : this(skillItem, 0, 0)
    {
    }

    public SkillInstance(SkillItemElement skillItem, int rightWeaponType, int leftWeaponType) => Init(skillItem, rightWeaponType, leftWeaponType);

    public SkillInstance(SkillElement skill) => skills[0, 0] = skill;

    public SkillItemElement? skillitem { get; private set; }
    public int skillItemNo { get; private set; }

    /// <summary>Highest charge level for which the skill has a variant.</summary>
    public int maxChargeLv { get; private set; }

    public int SkillItemNo => skillItemNo;
    public SkillElement? normalSkill => GetSkill(0, ActionState.NORMAL);

    // Cooldown times in seconds, not affected by the game speed.
    public double CoolStartTime => coolStartTime;
    public double CoolEndTime => coolStartTime + coolTime;
    public double RemainCoolTime => CoolEndTime - Clock.Now;
    public bool IsReadyInput => RemainCoolTime <= 0;

    public void Init(SkillItemElement skillItem, int rightWeaponType, int leftWeaponType)
    {
        skillitem = skillItem;
        skillItemNo = skillItem.skill_item_no;
        maxChargeLv = 0;
        chargeTimes[0] = skillItem.charge1_charge_time;
        chargeTimes[1] = skillItem.charge2_charge_time;
        chargeTimes[2] = skillItem.charge3_charge_time;
        string[][] ids =
        [
            [skillItem.charge0_normal_skill_id, skillItem.charge0_jumpping_skill_id, skillItem.charge0_riding_skill_id],
            [skillItem.charge1_normal_skill_id, skillItem.charge1_jumpping_skill_id, skillItem.charge1_riding_skill_id],
            [skillItem.charge2_normal_skill_id, skillItem.charge2_jumpping_skill_id, skillItem.charge2_riding_skill_id],
            [skillItem.charge3_normal_skill_id, skillItem.charge3_jumpping_skill_id, skillItem.charge3_riding_skill_id],
        ];
        for (var level = 0; level < ChargeLevels; level++)
        {
            for (var state = 0; state < ids[level].Length; state++)
            {
                var id = ids[level][state];
                skills[level, state] = id.Length > 0 ? GlobalResources.instance.skillData.Find(id, rightWeaponType, leftWeaponType) : null;
                if (id.Length > 0)
                    maxChargeLv = level;
            }
        }
    }

    public SkillElement? GetSkill(int chargeLv, ActionState actionState) => skills[chargeLv, (int)actionState];

    /// <summary>Charge level that is reached after holding the button for the given number of seconds.</summary>
    public int GetChargeLv(double holdTime)
    {
        var needed = 0f;
        for (var level = 0; level < maxChargeLv; level++)
        {
            needed += GetChargeTime(level);
            if (holdTime < needed)
                return level;
        }
        return maxChargeLv;
    }

    /// <summary>Seconds from a charge level to the next one, at the character's current charging speed.</summary>
    public float GetChargeTime(int chargeLv) => chargeTimes[chargeLv] / PlayerController.inst.chargeSpeed;

    public void StartCoolTimeCount(float length)
    {
        coolStartTime = Clock.Now;
        coolTime = length;
    }
}
