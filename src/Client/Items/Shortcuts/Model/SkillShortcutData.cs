/// <summary>A skill in a slot. All slots of a group that hold the same one share its instance.</summary>
public sealed class SkillShortcutData(SkillInstance skill) : ShortcutData
{
    double _restsUntil;

    public SkillShortcutData(SkillInstance skill, SkillInfo info) : this(skill) => skillInfo = info;

    public SkillInstance skill { get; } = skill;
    public SkillInfo? skillInfo { get; set; }

    /// <summary>Seconds for which it still must not be used; 0 for none.</summary>
    public float forceNotUseSkillTime => (float)Math.Max(_restsUntil - Clock.Now, 0);

    public override ShortcutKind kind => ShortcutKind.Skill;
    public override ShortCutDataType shortCutClassType => ShortCutDataType.SKILL;
    public override long uniqueId => skillInfo?.skillItemNo ?? 0;

    public void ForceNotUseSkill(float time) => _restsUntil = Clock.Now + time;
    public void ResetForceNotUseSkill() => _restsUntil = 0;
}

/// <summary>What the player is shown of a skill.</summary>
public sealed record SkillInfo
{
    public string skillName = "", textureName = "";
    public int skillLevel, skillUseSp, skillUsejexp;
    public int skillNo, skillItemNo;
}
