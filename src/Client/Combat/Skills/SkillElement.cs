/// <summary>What a skill costs, how long it takes, whom it reaches and how it looks.</summary>
public sealed partial class SkillElement : TableSetMember, ITableRecord
{
    public const int HIT_GROUP_ELEMENT_MAX = 10, SKILL_MOTION_ELEMENT_MAX = 10;

    const int CharacteristicVersion = 14;

    static string[]? _characteristicNames;

    SkillMotionElement?[]? _skill_motion_by_weapon;

    public int skill_no;
    public string skill_id = "";
    public byte skill_type, derivation_type;

    /// <summary>The skill that follows this one.</summary>
    public string derivation_skill_id = "";
    public short consume_skill_point;
    public byte adjustment_target, adjustment_type;
    public float adjustment_length;
    public float spellcasting_time, invoke_time, stiffen_time, cool_time;
    public long[] hit_group_no = new long[HIT_GROUP_ELEMENT_MAX];
    public int[] skill_motion_nos = new int[SKILL_MOTION_ELEMENT_MAX];
    public string script = "";

    /// <summary>Others do not stop the character meanwhile.</summary>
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

    public bool isAutoSkillAllyTarget => autoSkillTarget is AutoSkillTarget.Ally or >= AutoSkillTarget.Self and <= AutoSkillTarget.PartySelf;

    public string characteristicTypeName
    {
        get
        {
            _characteristicNames ??=
            [
                "-",
                StringTable.GetStringTable(StringTable.TableData.DamageTypePhysics),
                StringTable.GetStringTable(StringTable.TableData.DamageTypeMagic),
                StringTable.GetStringTable(StringTable.TableData.DamageTypeHeal),
            ];
            return _characteristicNames[characteristicType is >= 0 and <= 3 ? characteristicType : 0];
        }
    }

    /// <summary>The motions for each kind of weapon; none where the number has no record.</summary>
    public SkillMotionElement?[] skill_motion_by_weapon() =>
        _skill_motion_by_weapon ??= [.. skill_motion_nos.Select(tables.skillMotionData.Find)];

    /// <summary>The first motions that fit the weapons.</summary>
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
        c.Each(hit_group_no, AttackCollisionData.Number);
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
            c.I32(ref appropreFeatureNo);
            c.U8(ref characteristicType);
        }
        autoSkillTarget = AutoPlaySkillTarget(this);
    }
}
