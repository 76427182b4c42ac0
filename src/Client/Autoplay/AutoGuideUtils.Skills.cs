using Condition;
using static SkillElement;

namespace Morvik.AutoGuide;

// Which skills may be used by themselves now.
public static partial class AutoGuideUtils
{
    /// <summary>Below this share of their health people want to be healed.</summary>
    const int Wounded = 70;

    /// <summary>The skills that everybody has: to strike, to jump, to step aside.</summary>
    public static bool CheckCanUseSpecialSkill(SkillTouchButtonController? button, SkillInstance? skill) =>
        button is { kind: ShortcutKind.Attack or ShortcutKind.Jump or ShortcutKind.Step, notUseButton: false } && skill is { IsReadyInput: true };

    /// <summary>The same for a skill that lies on some page of the bar.</summary>
    public static bool CheckCanUseSkillInstance(PlayerController owner, SkillInstance skill) =>
        skill is { IsReadyInput: true, normalSkill: { autoSkillTarget: not AutoSkillTarget.None } row } && owner.CanUse(skill)
        && (row.autoSkillType != AutoSkillType.Heal || FindWounded(owner) is { } wounded && (wounded == owner || row.autoSkillTarget != AutoSkillTarget.Self))
        && !owner.IsRestrictActionCondition(ConditionRestrictType.Skill) && !owner.IsRestrictSkill(skill.SkillItemNo);
}
