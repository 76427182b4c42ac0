/// <summary>One level of a skill that a character can learn.</summary>
public sealed partial class SkillItemElement
{
    public int skill_item_no;
    public string japanese_name = "", japanese_description = "";
    public int skill_level;
    public SkillTrigger trigger;

    /// <summary>IDs of skills that must be learned first. The first ID is the previous level of this skill.</summary>
    public int[] precondition_skill_item_no = new int[5];
    public bool[] precondition_skill_hideTreeLine = new bool[5];

    // String IDs of the skills that this entry starts, by charge level (0 is uncharged) and situation (standing, jumping or riding).
    public string charge0_normal_skill_id = "", charge0_jumpping_skill_id = "", charge0_riding_skill_id = "";
    public float charge1_charge_time;
    public string charge1_normal_skill_id = "", charge1_jumpping_skill_id = "", charge1_riding_skill_id = "";
    public float charge2_charge_time;
    public string charge2_normal_skill_id = "", charge2_jumpping_skill_id = "", charge2_riding_skill_id = "";
    public float charge3_charge_time;
    public string charge3_normal_skill_id = "", charge3_jumpping_skill_id = "", charge3_riding_skill_id = "";

    public string icon_texture_name = "", frame_name = "";

    /// <summary>Types of weapons with which the skill can be used, counted from 1, and types of weapon pairs.</summary>
    public byte[] usedWeapons = new byte[19], usedDualType = new byte[11];
    public bool[] leftWeapons = new bool[9];

    public int costPoint, costSkillPoint;
    public int costItemID, costItemNum;
    public int limitLv;
    public int skillboost_buff_id, skillboost_cooldown_time, skillboost_cost_jexp;
    public byte isMasterRegist, condition_display;
    public string branchType = "";
    public int clear_quest_no;
    public bool hideNoClearQuest;

    /// <summary>Whether the skill has only one level.</summary>
    public bool unique_flg;
    public int limit_reincarnation_count_min;
    public bool is_not_exec_lobby, is_skill_on_transform;
    public bool awakenSkill, isPartyBuffSkill;

    public byte damageType, rangeType;
    public float hitDamValue, limitBreakValue, hitHealValue;
    public int HealValue;

    /// <summary>
    /// IDs of the jobs that learn the skill. If the list is empty, `isForAllJobs` tells whether all jobs learn the skill or none.
    /// </summary>
    public int[] learnJobNos = [];
    internal bool isForAllJobs = true;
    public int[] appropreFeatureNos = [];

    /// <summary>IDs of skills that cannot be learned together with this one.</summary>
    public int[] banSkillItemNos = [];
    public byte[] elementTypes = [];

    public bool IsDashSkill { get; set; }

    public int representLearnJobNo => learnJobNos.Length > 0 ? learnJobNos[0] : -1;
    public bool IsDefaultSKill => trigger is SkillTrigger.ATTACK or SkillTrigger.JUMP or SkillTrigger.STEP or SkillTrigger.SKILL_BOOST;
    public bool IsManualPassive => trigger == SkillTrigger.MANUAL_PASSIVE;
    public bool isShortcut => IsActiveSkill || trigger == SkillTrigger.SKILL_BOOST;
    public bool isLevelDisp => !unique_flg && trigger is >= SkillTrigger.ACTIVE and <= SkillTrigger.COUNTER;

    public bool IsActiveSkill => trigger is SkillTrigger.ACTIVE or SkillTrigger.ATTACK or SkillTrigger.JUMP or SkillTrigger.STEP
        or SkillTrigger.AVATAR_SET or SkillTrigger.MOUNT;

    public string fullName
    {
        get
        {
            var name = isLevelDisp ? $"{japanese_name} Lv{skill_level}" : japanese_name;
            return branchType.Length == 0 ? name : $"{name} {StringTable.GetStringTable(StringTable.TableData.SkillBranchUI3)}:{branchType}";
        }
    }

    /// <summary>Whether this is the first level of the skill.</summary>
    public bool isLevelOne => skill_level < 2 || precondition_skill_item_no[0] < 1;
}
