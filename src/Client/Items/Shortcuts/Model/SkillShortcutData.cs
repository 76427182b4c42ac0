/// <summary>A skill in a slot. All slots of a shortcut bar with the same skill share one instance of it.</summary>
public sealed class SkillShortcutData(SkillInstance skill) : ShortcutData
{
    double _restsUntil;

    public SkillShortcutData(SkillInstance skill, SkillInfo info) : this(skill) => skillInfo = info;

    public SkillInstance skill { get; } = skill;
    public SkillInfo? skillInfo { get; set; }

    /// <summary>Seconds for which the skill is still blocked; 0 if it is not blocked.</summary>
    public float forceNotUseSkillTime => (float)Math.Max(_restsUntil - Clock.Now, 0);

    public override ShortcutKind kind => ShortcutKind.Skill;
    public override ShortCutDataType shortCutClassType => ShortCutDataType.SKILL;
    public override long uniqueId => skillInfo?.skillItemNo ?? 0;

    public void ForceNotUseSkill(float time) => _restsUntil = Clock.Now + time;
    public void ResetForceNotUseSkill() => _restsUntil = 0;
}

/// <summary>Values of a skill for display on its button.</summary>
public sealed record SkillInfo
{
    public string skillName = "", textureName = "";
    public int skillLevel, skillUseSp, skillUsejexp;
    public int skillNo, skillItemNo;
}
