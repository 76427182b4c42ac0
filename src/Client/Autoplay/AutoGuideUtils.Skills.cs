using Condition;
using static SkillElement;

namespace Morvik.AutoGuide;

// Checks which skills auto-play can use now.
public static partial class AutoGuideUtils
{
    /// <summary>Allies with less than this health in percent are healed.</summary>
    const int Wounded = 70;

    /// <summary>Whether auto-play can now use one of the skills that every character has: attack, jump or sidestep.</summary>
    public static bool CheckCanUseSpecialSkill(SkillTouchButtonController? button, SkillInstance? skill) =>
        button is { kind: ShortcutKind.Attack or ShortcutKind.Jump or ShortcutKind.Step, notUseButton: false } && skill is { IsReadyInput: true };

    /// <summary>Whether a button of the shortcut bar has a skill and is not disabled. The skill itself may still be recharging.</summary>
    public static bool CheckCanUseSkillButton(SkillTouchButtonController? button) => button is { kind: ShortcutKind.Skill, notUseButton: false };

    /// <summary>Whether auto-play can now use a skill from any page of the shortcut bar.</summary>
    public static bool CheckCanUseSkillInstance(PlayerController owner, SkillInstance skill) =>
        skill is { IsReadyInput: true, normalSkill: { autoSkillTarget: not AutoSkillTarget.None } row } && owner.CanUse(skill)
        && (row.autoSkillType != AutoSkillType.Heal || FindWounded(owner) is { } wounded && (wounded == owner || row.autoSkillTarget != AutoSkillTarget.Self))
        && !owner.IsRestrictActionCondition(ConditionRestrictType.Skill) && !owner.IsRestrictSkill(skill.SkillItemNo);
}
