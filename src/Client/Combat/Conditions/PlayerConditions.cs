/*
 * Extends the conditions for the player's own character, so that they also appear in the status
 * display of the main screen. PlayerEffectIconCondition keeps that display in step by adding,
 * renewing and deleting an entry whenever the condition starts, is renewed or ends. The other
 * classes build on it and add one behaviour each: reversed input, a frozen animation, a screen
 * overlay or sealed skills. Overrides of the start, renewal and end methods must call the base
 * method, or the display and the overhead icon would no longer match the condition.
 */
using FieldPlayerControllerInfo;

namespace Condition;

/// <summary>A status condition of the player's own character, which is also shown on the main screen.</summary>
public class PlayerEffectIconCondition : EffectIconCondition
{
    static StatusEffectData Shown => GameSystem.inst.statusEffectData;

    public override void StartCondition(ConditionIconElement icon, ConditionRestrictType restrictType, FieldPlayerController owner, float restTime,
        SceneObject bindTarget, float effectHeight, bool isBindRotation)
    {
        base.StartCondition(icon, restrictType, owner, restTime, bindTarget, effectHeight, isBindRotation);
        // The entry is filed under icon.id. The base call has just stored this icon, so
        // conditionType later gives the same key for renewing and deleting.
        Shown.Add(icon.id, restTime);
    }

    public override void UpdateRestTime(float restTime)
    {
        base.UpdateRestTime(restTime);
        Shown.UpdateRestTime(conditionType, restTime);
    }

    public override void EndCondition()
    {
        base.EndCondition();
        Shown.Delete(conditionType);
    }
}

/// <summary>Confusion: reverses the direction in which the player's own character walks.</summary>
public sealed class PlayerConfuseCondition : PlayerEffectIconCondition
{
    /// <summary>
    /// Turns (1, 0) into (-1, 0) while time is left. This replaces the base version, so a Move
    /// restriction on this condition would not stop the input.
    /// </summary>
    public override Vector2 AdjustInput(Vector2 input) => IsAnyCondition() ? -input : input;
}

/// <summary>
/// Petrification of the player's own character: starting it stops the current skill, and the
/// animation stays frozen while time is left.
/// </summary>
public sealed class PlayerPetrifyCondition : PlayerEffectIconCondition
{
    public override void StartCondition(ConditionIconElement icon, ConditionRestrictType restrictType, FieldPlayerController owner, float restTime,
        SceneObject bindTarget, float effectHeight, bool isBindRotation)
    {
        base.StartCondition(icon, restrictType, owner, restTime, bindTarget, effectHeight, isBindRotation);
        owner.StopSkill(true);
    }

    public override bool IsAnimationEnable() => !IsAnyCondition();
}

/// <summary>A status condition that covers part of the screen.</summary>
public sealed class PlayerScreenEffectCondition(string screenEffectPath) : PlayerEffectIconCondition
{
    public ScreenEffectPanel? effectPanel { get; private set; }

    public override void StartCondition(ConditionIconElement icon, ConditionRestrictType restrictType, FieldPlayerController owner, float restTime,
        SceneObject bindTarget, float effectHeight, bool isBindRotation)
    {
        base.StartCondition(icon, restrictType, owner, restTime, bindTarget, effectHeight, isBindRotation);
        // The panel may be null, in which case the condition runs with only its effect and icons.
        effectPanel = UIUtil.CreateUI<ScreenEffectPanel>(screenEffectPath, CanvasManager.Layer.ConditionEffect);
        effectPanel?.StartCondition(restTime);
    }

    public override void UpdateRestTime(float restTime)
    {
        base.UpdateRestTime(restTime);
        effectPanel?.UpdateRestTime(restTime);
    }

    public override void EndCondition()
    {
        base.EndCondition();
        effectPanel?.EndCondition();
        // Lets go of the panel, so that a later renewal or a second end does not touch it.
        effectPanel = null;
    }
}

/// <summary>A status condition that blocks certain skills, each for its own duration.</summary>
public sealed class PlayerSealedSkillCondition(ConditionInfo.RestrictSkillInfo[] sealedSkills) : PlayerEffectIconCondition
{
    /// <summary>
    /// A copy, because the countdown writes to the elements and must not change the caller's array.
    /// </summary>
    readonly ConditionInfo.RestrictSkillInfo[] m_sealed_skills = [.. sealedSkills];

    /// <summary>
    /// Counts down each skill's own time instead of the shared restTime, which IsAnyCondition does
    /// not use here. With skills sealed for 3 and 5 seconds, the first is free after 3 and the
    /// condition lasts until 5. The loop takes the elements by reference so that the new times are
    /// stored in the array.
    /// </summary>
    public override void UpdateCondition(float deltaTime)
    {
        foreach (ref var skill in m_sealed_skills.AsSpan())
            skill.restTime = Math.Max(skill.restTime - deltaTime, 0);
    }

    /// <summary>Renews the status condition: all its skills are blocked for the new duration.</summary>
    public override void UpdateRestTime(float restTime)
    {
        base.UpdateRestTime(restTime);
        foreach (ref var skill in m_sealed_skills.AsSpan())
            skill.restTime = restTime;
    }

    public override bool IsAnyCondition() => Array.Exists(m_sealed_skills, skill => skill.restTime > 0);
    /// <summary>
    /// A skill that is not in the list yields a default element with time 0 and is not blocked. If
    /// a number occurs twice, the first entry decides.
    /// </summary>
    public override bool IsRestrictSkill(int skillItemNo) => Array.Find(m_sealed_skills, skill => skill.skillItemNo == skillItemNo).restTime > 0;
}
