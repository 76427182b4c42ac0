using FieldPlayerControllerInfo;

namespace Condition;

/// <summary>
/// The status conditions of the player's own character. They are also shown on the main screen; blindness, for example, covers part of it.
/// </summary>
public sealed class PlayerConditionManager(FieldPlayerController owner) : FieldPlayerConditionManager(owner)
{
    public override void UpdateCondition(float deltaTime)
    {
        base.UpdateCondition(deltaTime);
        // Stops a skill that has not taken effect yet, if a new status condition forbids it. Otherwise it would seem to hit on the player's
        // screen, although the server ignores it.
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

    /// <summary>Fear blocks all skills on the shortcut bar except dashes.</summary>
    protected override ICondition CreateFearCondition(float time) => new PlayerSealedSkillCondition(
        [.. SkillsOnBar().Distinct().Select(number => new ConditionInfo.RestrictSkillInfo { skillItemNo = number, restTime = time })]);

    static IEnumerable<int> SkillsOnBar() =>
        (ShortCutManager.m_inst?.normalShortcut.skills ?? []).Select(slot => slot.skill).Where(skill => skill.skillitem is { IsDashSkill: false })
            .Select(skill => skill.SkillItemNo);
}
