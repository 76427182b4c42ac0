using FieldPlayerControllerInfo;

namespace Condition;

/// <summary>What ails the own player: that shows on the main screen, and some of it covers everything.</summary>
public sealed class PlayerConditionManager(FieldPlayerController owner) : FieldPlayerConditionManager(owner)
{
    protected override ICondition CreateEffectIconCondition() => new PlayerEffectIconCondition();
    protected override ICondition CreateSealedSkillCondition(ConditionInfo.RestrictSkillInfo[] sealedSkills) => new PlayerSealedSkillCondition(sealedSkills);
    protected override ICondition CreateConfuseCondition() => new PlayerConfuseCondition();
    protected override ICondition CreateScreenEffectCondition(string screenEffectPath) => new PlayerScreenEffectCondition(screenEffectPath);
    protected override ICondition CreatePetrifyCondition() => new PlayerPetrifyCondition();

    /// <summary>Fear seals the skills on the bar. Running still works.</summary>
    protected override ICondition CreateFearCondition(float time) => new PlayerSealedSkillCondition(
        [.. SkillsOnBar().Distinct().Select(number => new ConditionInfo.RestrictSkillInfo { skillItemNo = number, restTime = time })]);

    static IEnumerable<int> SkillsOnBar() =>
        (ShortCutManager.m_inst?.normalShortcut.skills ?? []).Select(slot => slot.skill).Where(skill => skill.skillitem is { IsDashSkill: false })
            .Select(skill => skill.SkillItemNo);
}
