// State of skills that all buttons of the shortcut bar share.
public partial class ShortCutManager
{
    /// <summary>Skills that have a cooldown. They keep it even if they are removed from the shortcut bar and put back.</summary>
    public List<SkillInstance> CoolingSkills { get; } = [];

    /// <summary>Crafting skill whose materials have been checked. The code that starts the skill resets this to null.</summary>
    public SkillInstance? itemCreateOkSkill { get; set; }

    /// <summary>Returns the existing instance of the skill if it still has a cooldown, otherwise the given one.</summary>
    public SkillInstance SkillCoolingCheck(SkillInstance in_skill)
    {
        CoolingSkills.RemoveAll(skill => skill.IsReadyInput);
        return CoolingSkills.Find(skill => skill.SkillItemNo == in_skill.SkillItemNo) ?? in_skill;
    }

    public void SkillCoolingAdd(SkillInstance in_skill)
    {
        if (CoolingSkills.Contains(in_skill))
            return;
        CoolingSkills.RemoveAll(skill => skill.SkillItemNo == in_skill.SkillItemNo || skill.IsReadyInput);
        CoolingSkills.Add(in_skill);
    }

    /// <summary>Blocks all skills for some seconds, for example while the equipment is being changed.</summary>
    public void SetForceNotUseSkill(float forceNotUseSkillTime)
    {
        foreach (var data in skillIncludeShortcuts.SelectMany(group => group.skills))
            data.ForceNotUseSkill(forceNotUseSkillTime);
        foreach (var button in AllButtons(ShortcutKind.Skill))
            button.SetForceNotUseSkill(forceNotUseSkillTime);
    }

    public void ResetForceNotUseSkill()
    {
        foreach (var data in skillIncludeShortcuts.SelectMany(group => group.skills))
            data.ResetForceNotUseSkill();
        foreach (var button in shortcutControllers.Concat(hiddenShortcutControllers))
            button.ResetForceNotUseSkill();
    }

    /// <summary>Whether another button with the same skill is being held.</summary>
    public bool SameButtonPressCheck(SkillTouchButtonController in_button) =>
        in_button is { kind: ShortcutKind.Skill, skillInstance.normalSkill: { } skill }
        && Array.Exists(shortcutControllers, other => other != in_button && other is { kind: ShortcutKind.Skill, isPressing: true }
            && other.skillInstance?.normalSkill?.skill_no == skill.skill_no);

    public void AllButtonCancel()
    {
        foreach (var button in shortcutControllers)
            button.ButtonCancel();
    }

    public void InformSkillBoost(bool isBoost)
    {
        foreach (var button in AllButtons(ShortcutKind.SkillBoost))
            button.SetSkillBoostEnable(isBoost);
    }

    IEnumerable<SkillTouchButtonController> AllButtons(ShortcutKind kind) =>
        shortcutControllers.Concat(hiddenShortcutControllers).Where(button => button.kind == kind);
}
