using static AttackCollisionElement;

/// <summary>Costs, timing, targets and appearance of a skill.</summary>
public sealed class SkillElement : TableSetMember, ITableRecord
{
    public const int HIT_GROUP_ELEMENT_MAX = 10, SKILL_MOTION_ELEMENT_MAX = 10;

    const int CharacteristicVersion = 14;

    public const byte SKILL_TYPE_NORMAL = 1, SKILL_TYPE_AIR_TO_GROUND = 2, SKILL_TYPE_HOVER = 3, SKILL_TYPE_LONGTIME = 4, SKILL_TYPE_TRAP = 5,
        SKILL_TYPE_CREATE = 6;

    public const byte DERIVATION_TYPE_EMPTY = 0, DERIVATION_TYPE_CONTINUOUS = 1, DERIVATION_TYPE_COMBINATION = 2,
        DERIVATION_TYPE_COUNTER_PHYSICAL = 3, DERIVATION_TYPE_COUNTER_MAGIC = 4;

    public const byte ADJUSTMENT_TARGET_EMPTY = 0, ADJUSTMENT_TARGET_ENEMY = 1, ADJUSTMENT_TARGET_FRIEND = 2, ADJUSTMENT_TARGET_ENEMY_FRIEND = 3,
        ADJUSTMENT_TARGET_COORDINATE_SELECTING = 4, ADJUSTMENT_TARGET_INPUT_DIRECTION = 5;

    public const byte ADJUSTMENT_TYPE_NO = 0, ADJUSTMENT_TYPE_MELEE = 1, ADJUSTMENT_TYPE_RANGED = 2;

    static readonly StringTable.TableData[] Characteristics =
        [StringTable.TableData.DamageTypePhysics, StringTable.TableData.DamageTypeMagic, StringTable.TableData.DamageTypeHeal];

    SkillMotionElement?[]? _skill_motion_by_weapon;

    public int skill_no;
    public string skill_id = "";
    public byte skill_type, derivation_type;

    /// <summary>String ID of the skill that follows automatically after this one.</summary>
    public string derivation_skill_id = "";
    public short consume_skill_point;
    public byte adjustment_target, adjustment_type;
    public float adjustment_length;
    public float spellcasting_time, invoke_time, stiffen_time, cool_time;
    public long[] hit_group_no = new long[HIT_GROUP_ELEMENT_MAX];
    public int[] skill_motion_nos = new int[SKILL_MOTION_ELEMENT_MAX];
    public string script = "";

    /// <summary>Whether the character can pass through other characters while using the skill.</summary>
    public bool ignore_user_collision;
    public AutoSkillType autoSkillType;
    public AutoSkillRange autoSkillRange;
    public AutoSkillTarget autoSkillTarget;
    public byte weapon_category = SkillMotionElement.WEAPON_CATEGORY_ALL;
    public float black_out_time;
    public int camera_zoom_id, camera_shake_id;
    public float min_range, max_range;
    public int consume_jobexp;
    public bool ignoreStiffenSkillReserve;
    public int appropreFeatureNo;
    public int characteristicType;

    /// <summary>SP cost of a skill, including bonuses and penalties. It is at least 1, unless the skill is free.</summary>
    public static int Cost(int sp, int more, float rate) => sp < 1 ? sp : Math.Max(1, sp + more + (int)(rate * sp));

    public bool isAutoSkillAllyTarget => autoSkillTarget is AutoSkillTarget.Ally or >= AutoSkillTarget.Self and <= AutoSkillTarget.PartySelf;

    public string characteristicTypeName =>
        characteristicType >= 1 && characteristicType <= Characteristics.Length ? StringTable.GetStringTable(Characteristics[characteristicType - 1]) : "-";

    /// <summary>Animations by type of weapon; null for types without an entry.</summary>
    public SkillMotionElement?[] skill_motion_by_weapon() =>
        _skill_motion_by_weapon ??= [.. skill_motion_nos.Select(tables.skillMotionData.Find)];

    /// <summary>Returns the first of the skill's animations that is suitable for these weapons; null if there is none.</summary>
    public SkillMotionElement? skill_motion_by_weapon(byte equip_weapon_category, int dual_type) => Array.Find(skill_motion_by_weapon(), motion =>
        motion is not null && (dual_type != 0 && motion.weapon_category == SkillMotionElement.DUAL_TYPE_OFFSET + dual_type
            || motion.weapon_category == equip_weapon_category
            || motion.weapon_category == SkillMotionElement.WEAPON_CATEGORY_ALL));

    public void Fields(RecordCodec c)
    {
        c.I32(ref skill_no);
        c.Str8(ref skill_id);
        c.U8(ref skill_type);
        c.U8(ref derivation_type);
        c.Str8(ref derivation_skill_id, "skills");
        c.I16(ref consume_skill_point);
        c.Skip(6);
        c.U8(ref adjustment_target);
        c.U8(ref adjustment_type);
        c.F32(ref adjustment_length);
        c.F32(ref spellcasting_time);
        c.F32(ref invoke_time);
        c.F32(ref stiffen_time);
        c.F32(ref cool_time);
        c.Each(hit_group_no, (c, ref group) => AttackCollisionData.Number(c, ref group, nameof(group), "AttackCollisionGroup"));
        c.Each(skill_motion_nos, (c, ref no) => c.I32(ref no, "SkillMotions"));
        c.SkipStr8();
        c.Bool(ref ignore_user_collision);
        c.U8(ref autoSkillType);
        c.U8(ref autoSkillRange);
        c.U8(ref autoSkillTarget);
        c.U8(ref weapon_category);
        c.Skip(4);
        for (var i = 0; i < 3; i++)
            c.SkipStr8();
        c.F32(ref black_out_time);
        c.I32(ref camera_zoom_id, "CameraZoom");
        c.I32(ref camera_shake_id, "CameraShake");
        c.F32(ref min_range);
        c.F32(ref max_range);
        c.I32(ref consume_jobexp);
        c.Bool(ref ignoreStiffenSkillReserve);
        c.Str16(ref script);
        if (c.buildVersion >= CharacteristicVersion)
        {
            c.I32(ref appropreFeatureNo, "Features");
            c.U8(ref characteristicType);
        }
        autoSkillTarget = AutoPlaySkillTarget(this);
    }

    public enum AutoSkillType { None, Attack, Heal, Buff }

    public enum AutoSkillRange { None, Melee_MELEE, Range }

    public enum AutoSkillTarget { None, Ally, Enemy, Self, AllySelf, Party, PartySelf }

    // Functions for lists of skills: follow-up skills, visual effects and targets.

    /// <summary>All skills that follow automatically after a skill, in order. Stops if the table contains a loop.</summary>
    public static List<SkillElement> GetDeriveSkills(SkillElement? skill, int right, int left)
    {
        var chain = new List<SkillElement>();
        while (skill is { derivation_skill_id.Length: > 0 }
            && skill.tables.skillData.Find(skill.derivation_skill_id, right, left) is { } next && !chain.Contains(next))
        {
            skill = next;
            chain.Add(skill);
        }
        return chain;
    }

    /// <summary>The skills with the given string IDs, followed by all their follow-up skills. Each skill is listed only once.</summary>
    public static List<SkillElement> GetSkillElementsAddDeriveSkills(IEnumerable<string> skillIds, int right = 0, int left = 0)
    {
        var skills = skillIds.Select(id => GlobalResources.instance.skillData.Find(id, right, left)).OfType<SkillElement>().Distinct().ToList();
        return [.. skills.Concat(skills.SelectMany(skill => GetDeriveSkills(skill, right, left))).Distinct()];
    }

    /// <summary>All visual effects of the given skills.</summary>
    public static List<EffectElement> GetEffectsBySkills(IEnumerable<SkillElement?> skills)
    {
        var effects = new List<string>();
        var areas = new List<long>();
        foreach (var skill in skills.OfType<SkillElement>())
        {
            foreach (var motion in skill.skill_motion_by_weapon().OfType<SkillMotionElement>())
                effects.AddRange([motion.adjustment_effect_id, motion.spellcasting_effect_id, motion.invoke_effect_id]);
            foreach (var group in skill.hit_group_no.Where(group => group > 0))
                areas.AddRange(GlobalResources.instance.attackCollisionGroupData.Find(group).Select(volume => volume.hit_area_no));
        }
        foreach (var area in areas.Distinct().Select(GlobalResources.instance.attackCollisionData.Find).OfType<AttackCollisionElement>())
            effects.AddRange([area.display_effect_id, area.damage_effect_id]);
        return [.. effects.Distinct().Select(GlobalResources.instance.effectData.Find).OfType<EffectElement>()];
    }

    /// <summary>
    /// Type of target on which auto-play uses a skill. If the table does not set it, the first hitbox that damages or heals determines
    /// it.
    /// </summary>
    public static AutoSkillTarget AutoPlaySkillTarget(SkillElement skill)
    {
        if (skill.autoSkillTarget != 0 || !skill.tables.constData.isAutoSkillTargetCalc)
            return skill.autoSkillTarget;
        var area = skill.hit_group_no.SelectMany(group => skill.tables.attackCollisionGroupData.Find(group))
            .Select(volume => skill.tables.attackCollisionData.Find(volume.hit_area_no))
            .FirstOrDefault(area => area is { judgement_exist_time: > 0 }
                && (area.damage_player_coefficient != 0 || area.damage_monster_coefficient != 0)
                && (area.hit_target & HIT_TARGET_MASK_ExFRIEND) == 0);
        return area is null ? skill.autoSkillTarget : TargetOf(area.hit_target);
    }

    static AutoSkillTarget TargetOf(int mask)
    {
        var isSelf = (mask & HIT_TARGET_MASK_SELF) != 0;
        return isSelf && (mask & HIT_TARGET_MASK_PT) != 0 ? AutoSkillTarget.PartySelf
            : isSelf && (mask & HIT_TARGET_MASK_FRIEND) != 0 ? AutoSkillTarget.AllySelf
            : isSelf ? AutoSkillTarget.Self
            : (mask & HIT_TARGET_MASK_FRIEND) != 0 ? AutoSkillTarget.Ally
            : (mask & HIT_TARGET_MASK_PT) != 0 ? AutoSkillTarget.Party
            : AutoSkillTarget.Enemy;
    }
}
