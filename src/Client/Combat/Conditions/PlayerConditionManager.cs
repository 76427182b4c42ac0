using FieldPlayerControllerInfo;

namespace Condition;

/// <summary>The conditions of the player's own character. They are also shown on the main screen, and some of them cover it.</summary>
public sealed class PlayerConditionManager(FieldPlayerController owner) : FieldPlayerConditionManager(owner)
{
    public override void UpdateCondition(float deltaTime)
    {
        base.UpdateCondition(deltaTime);
        // A skill that a new condition forbids is stopped before it takes effect. The server would ignore it, while here it would seem to
        // hit.
        if (IsAnyCondition() && owner.skillContoroler.isInvoking() && !owner.IsAppersSkill() && IsForbidden(owner.skillContoroler.usingSkillItemNo))
            owner.StopSkill(true);
    }

    bool IsForbidden(int skill)
    {
        var isBlow = skill == PlayerController.inst.DefaultAttackSkill?.skillItemNo;
        return IsRestrictSkill(skill) || IsRestrictAction(isBlow ? ConditionRestrictType.Attack : ConditionRestrictType.Skill);
    }

    protected override ICondition CreateEffectIconCondition() => new PlayerEffectIconCondition();
    protected override ICondition CreateSealedSkillCondition(ConditionInfo.RestrictSkillInfo[] sealedSkills) => new PlayerSealedSkillCondition(sealedSkills);
    protected override ICondition CreateConfuseCondition() => new PlayerConfuseCondition();
    protected override ICondition CreateScreenEffectCondition(string screenEffectPath) => new PlayerScreenEffectCondition(screenEffectPath);
    protected override ICondition CreatePetrifyCondition() => new PlayerPetrifyCondition();

    /// <summary>Fear blocks all skills on the shortcut bar, except those for running.</summary>
    protected override ICondition CreateFearCondition(float time) => new PlayerSealedSkillCondition(
        [.. SkillsOnBar().Distinct().Select(number => new ConditionInfo.RestrictSkillInfo { skillItemNo = number, restTime = time })]);

    static IEnumerable<int> SkillsOnBar() =>
        (ShortCutManager.m_inst?.normalShortcut.skills ?? []).Select(slot => slot.skill).Where(skill => skill.skillitem is { IsDashSkill: false })
            .Select(skill => skill.SkillItemNo);
}
