/// <summary>Table of the animations, effects and sounds of skills, by type of weapon.</summary>
public sealed class SkillMotionData : DataParseRecordDicAbstract<int, SkillMotionElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, motion => motion.skill_motion_no);

    public SkillMotionElement? Find(int skill_motion_no) => FindInternal(skill_motion_no);
}

public sealed partial class SkillMotionElement : TableSetMember, ITableRecord
{
    public int skill_motion_no;

    /// <summary>Type of weapon. Pairs of weapons have values from <see cref="DUAL_TYPE_OFFSET"/> on.</summary>
    public byte weapon_category;

    // For each phase of the skill: IDs of its animation, visual effect and sound, and the times at which the effect and the sound start.
    public string adjustment_motion_id = "", adjustment_effect_id = "", adjustment_sound_id = "";
    public float adjustment_effect_start_time, adjustment_effect_display_time, adjustment_sound_start_time;
    public string spellcasting_motion_id = "", spellcasting_effect_id = "", spellcasting_sound_id = "";
    public float spellcasting_effect_start_time, spellcasting_effect_display_time, spellcasting_sound_start_time;
    public string invoke_motion_id = "", invoke_effect_id = "", invoke_sound_id = "";
    public float invoke_effect_start_time, invoke_effect_display_time, invoke_sound_start_time;
    public float cool_time;

    public MotionElement? adjustment_motion => field ??= Motion(adjustment_motion_id);
    public MotionElement? spellcasting_motion => field ??= Motion(spellcasting_motion_id);
    public MotionElement? invoke_motion => field ??= Motion(invoke_motion_id);

    public void Fields(RecordCodec c)
    {
        c.I32(ref skill_motion_no);
        c.U8(ref weapon_category);
        c.Str8(ref adjustment_motion_id, "Motions");
        c.Str8(ref adjustment_effect_id, "Effects");
        c.F32(ref adjustment_effect_start_time);
        c.F32(ref adjustment_effect_display_time);
        c.Str8(ref adjustment_sound_id, "sounds");
        c.F32(ref adjustment_sound_start_time);
        c.Str8(ref spellcasting_motion_id, "Motions");
        c.Str8(ref spellcasting_effect_id, "Effects");
        c.F32(ref spellcasting_effect_start_time);
        c.F32(ref spellcasting_effect_display_time);
        c.Str8(ref spellcasting_sound_id, "sounds");
        c.F32(ref spellcasting_sound_start_time);
        c.Str8(ref invoke_motion_id, "Motions");
        c.Str8(ref invoke_effect_id, "Effects");
        c.F32(ref invoke_effect_start_time);
        c.F32(ref invoke_effect_display_time);
        c.Str8(ref invoke_sound_id, "sounds");
        c.F32(ref invoke_sound_start_time);
        c.F32(ref cool_time);
    }

    MotionElement? Motion(string id) => id.Length == 0 ? null : tables.motionData.Find(id);
}
