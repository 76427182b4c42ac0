/*
 * Works out whether a slot can be used and announces changes. Take picks a pair of checks with
 * TestsOf when the content is set; Update and the ShortCutSet methods then call ShortCutUpdate,
 * which stores the result of the seal check in sealedSkill and the inverted result of the use
 * check in notUseButton. Losing usability also ends a press and a charge. The cool-down is kept
 * apart: it delays the report but does not change notUseButton.
 */
using static Condition.ConditionRestrictType;

// Checks whether the slot's content can be used now. Status effects on the character can block all actions of a kind, or single skills.
public partial class SkillTouchButtonController
{
    Func<bool> UseCheck = static () => false, SealedCheck = static () => false;
    bool forceNotUseSkill;
    float forceNotUseSkillTime;

    public bool notUseButton { get; private set; }
    public bool sealedSkill { get; private set; }

    /// <summary>Whether the skill is reserved for the game's operators.</summary>
    public bool forbidGMSkill { get; private set; }

    /// <summary>Whether the item is a healing item that has no effect on this map.</summary>
    public bool isRecoveryInvalid { get; private set; }

    /// <summary>Blocks the skill for some seconds.</summary>
    public void SetForceNotUseSkill(float use_time)
    {
        // Update passes the remaining time back in here after subtracting the frame time. With
        // 0.01 s left and a frame of 0.016 s it passes -0.006, which clears the flag and stores 0.
        forceNotUseSkill = use_time > 0;
        forceNotUseSkillTime = Math.Max(use_time, 0);
    }
    public void ResetForceNotUseSkill() => SetForceNotUseSkill(0);

    (Func<bool> use, Func<bool> isSealed) TestsOf(ShortcutKind kind, SkillItemElement? skill) => kind switch
    {
        ShortcutKind.Skill when skill is { IsDashSkill: true } => (UseButtonCheck_Dash, SealedCheck_Dash),
        ShortcutKind.Skill => (UseButtonCheck_Skill, SealedCheck_Skill),
        ShortcutKind.Item => (UseButtonCheck_Item, SealedCheck_Item),
        ShortcutKind.Emotion => (UseButtonCheck_Emotion, SealedCheck_Emotion),
        ShortcutKind.Attack => (UseButtonCheck_Attack, SealedCheck_Attack),
        ShortcutKind.Jump => (UseButtonCheck_Jump, SealedCheck_Jump),
        ShortcutKind.Step => (UseButtonCheck_Step, SealedCheck_Step),
        ShortcutKind.SkillBoost => (UseButtonCheck_SkillBoost, SealedCheck_SkillBoost),
        ShortcutKind.Mount => (UseButtonCheck_Mount, SealedCheck_Mount),
        _ => (UseButtonCheck_None, SealedCheck_None),
    };

    void ShortCutUpdate()
    {
        // Has to run first, because the use checks read sealedSkill and would otherwise see the
        // value of the previous call.
        SealedButtonCheck();
        UseButtonCheck();
    }

    void SealedButtonCheck() => sealedSkill = SealedCheck();

    // Checks whether the button can be used and reports changes. During a cool-down nothing is reported, because the end of the cool-down
    // reports it anyway.
    void UseButtonCheck()
    {
        var isUsable = UseCheck();
        if (!isUsable)
        {
            // Done on each call while the check fails, not only on a change, because
            // ButtonPushExec does not look at notUseButton and may have accepted a press since.
            isPressing = false;
            pressCancel = true;
        }
        if (isUsable == !notUseButton)
            return;
        if (!isUsable)
            ChargeEffectReset();
        notUseButton = !isUsable;
        // Without a cool-down m_CoolEndTime is 0, so the remainder is not positive and the change
        // is reported.
        if (CooltimeRemain <= 0)
            onUseableChanged.Raise(isUsable);
    }

    /// <summary>
    /// Empty slots count as unusable, yet a press on one can still call fillEmptySlot, as
    /// ButtonPushExec goes by the kind.
    /// </summary>
    bool UseButtonCheck_None() => false;

    bool UseButtonCheck_Skill() => !forbidGMSkill && !forceNotUseSkill && !sealedSkill && !Bar.IsPvpWatching
        && skillInstance is not null && Player.CanUse(skillInstance) && !is_not_exec_lobby;

    bool UseButtonCheck_Dash() => UseButtonCheck_Skill();
    bool UseButtonCheck_Attack() => !Bar.IsPvpWatching && !sealedSkill && !Player.isMounted;
    bool UseButtonCheck_Item() => !sealedSkill && !Bar.ShortcutItemUnavailable && !isRecoveryInvalid && itemInstance is { amount: > 0 };
    bool UseButtonCheck_Emotion() => !sealedSkill && (!Player.isMounted || emotionElement?.emotion_no == GameConstants.emotionNo_Screenshot);
    bool UseButtonCheck_Jump() => !sealedSkill;
    bool UseButtonCheck_Mount() => !sealedSkill;
    bool UseButtonCheck_Step() => !sealedSkill && !Player.isMounted;
    bool UseButtonCheck_SkillBoost() => !sealedSkill && !Player.isMounted;

    bool SealedCheck_None() => false;
    bool SealedCheck_Skill() => IsSealed(Condition.ConditionRestrictType.Skill);
    bool SealedCheck_Dash() => IsSealed(Dash);
    bool SealedCheck_Attack() => IsSealed(Attack);
    /// <summary>
    /// Items and gestures leave skillItemElement null, so only a block on the kind of action can
    /// apply to them.
    /// </summary>
    bool SealedCheck_Item() => Player.IsRestrictActionCondition(Condition.ConditionRestrictType.Item);
    bool SealedCheck_Emotion() => Player.IsRestrictActionCondition(Emotion);
    bool SealedCheck_Jump() => IsSealed(Jump);
    bool SealedCheck_Step() => IsSealed(Step);
    bool SealedCheck_SkillBoost() => IsSealed(Condition.ConditionRestrictType.SkillBoost);
    bool SealedCheck_Mount() => IsSealed(Mount);

    /// <summary>
    /// A block on the whole kind of action is enough; a block on the single skill counts only if
    /// the slot has a skill element.
    /// </summary>
    bool IsSealed(Condition.ConditionRestrictType action) =>
        Player.IsRestrictActionCondition(action) || skillItemElement is { } skill && Player.IsRestrictSkill(skill.skill_item_no);
}
