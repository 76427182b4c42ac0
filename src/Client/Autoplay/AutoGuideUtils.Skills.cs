using Condition;
using static SkillElement;

namespace Morvik.AutoGuide;

// Skills that auto-play may use now.
public static partial class AutoGuideUtils
{
    /// <summary>Health in percent below which friends are healed.</summary>
    const int Wounded = 70;

    /// <summary>Whether auto-play can use one of the skills that everybody has: attack, jump or step aside.</summary>
    public static bool CheckCanUseSpecialSkill(SkillTouchButtonController? button, SkillInstance? skill) =>
        button is { kind: ShortcutKind.Attack or ShortcutKind.Jump or ShortcutKind.Step, notUseButton: false } && skill is { IsReadyInput: true };

    /// <summary>Whether auto-play can use a skill on any page of the bar.</summary>
    public static bool CheckCanUseSkillInstance(PlayerController owner, SkillInstance skill) =>
        skill is { IsReadyInput: true, normalSkill: { autoSkillTarget: not AutoSkillTarget.None } row } && owner.CanUse(skill)
        && (row.autoSkillType != AutoSkillType.Heal || FindWounded(owner) is { } wounded && (wounded == owner || row.autoSkillTarget != AutoSkillTarget.Self))
        && !owner.IsRestrictActionCondition(ConditionRestrictType.Skill) && !owner.IsRestrictSkill(skill.SkillItemNo);
}
