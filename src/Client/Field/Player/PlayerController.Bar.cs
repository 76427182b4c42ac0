/*
 * Reads the shortcut bar once a frame and gathers the result in BarWishes, which the action code
 * then carries out. ReadBar sends each pressed or held button to Hold and each released one to
 * LetGo, then sorts out crafting and lets RememberSkill bring back a skill pressed too early.
 * Mounts, items, skill boost and most gestures start right here instead of passing through the
 * wishes. The cooldown display at the end is separate and only copies times to the buttons.
 */
using System.Collections;

// Input from the buttons of the shortcut bar. Skills and items start when their button is released.
public partial class PlayerController
{
    /// <summary>The player's input on the shortcut bar in one frame. Some input ends a gesture even if it has no other effect.</summary>
    record struct BarWishes(bool any, bool jump, bool step, SkillInstance? skill, int chargeLv);

    /// <summary>
    /// Seconds by which the player may press a skill's button too early. The skill then waits until the character is free, because nobody
    /// can press a button at exactly the right frame.
    /// </summary>
    const double EarlyTime = 0.5;

    (SkillInstance Skill, int ChargeLv, double Until)? _early;

    BarWishes ReadBar()
    {
        var wishes = new BarWishes();
        if (ShortCutManager.m_inst is not { } bar)
            return wishes;
        for (var i = 0; i < bar.shortcutControllers.Length; i++)
        {
            var button = bar.shortcutControllers[i];
            // Relies on the shortcut button types being numbered in a row from ShortCut1, in the
            // order of the bar: index 2 is ShortCut1 + 2.
            var number = (int)TouchButtonManager.ButtonType.ShortCut1 + i;
            if (TouchButtonManager.On(number) || TouchButtonManager.Press(number))
                Hold(button, TouchButtonManager.On(number), ref wishes);
            else if (TouchButtonManager.Off(number))
                LetGo(button, bar, ref wishes);
        }
        // A crafting skill goes to the bar instead of being used. It comes back through
        // itemCreateOkSkill, and clearing the wish keeps it from starting before that.
        if (wishes.skill is { normalSkill.skill_type: SkillElement.SKILL_TYPE_CREATE } recipe)
        {
            bar.ItemCreate(recipe);
            wishes.skill = null;
        }
        // A crafting skill waits until the character has finished jumping or rolling.
        if (!isJumping && !isStepping && bar.itemCreateOkSkill is { } allowed)
        {
            wishes.skill = allowed;
            wishes.chargeLv = 0;
            // Cleared so that one approval starts one crafting only.
            bar.itemCreateOkSkill = null;
        }
        // Comes last so that it remembers the final choice, including an approved crafting skill.
        RememberSkill(ref wishes);
        return wishes;
    }

    void RememberSkill(ref BarWishes wishes)
    {
        // Each skill other than the default attack is stored, and replaces the one before. Pressed
        // at 10.0, it is offered again in each frame before 10.5. A default attack is not stored
        // and even gives way to a skill that still waits, so holding the attack button does not
        // swallow it.
        if (wishes.skill is { } pressed && pressed != DefaultAttackSkill)
            _early = (pressed, wishes.chargeLv, Clock.Now + EarlyTime);
        else if (_early is var (skill, chargeLv, until) && Clock.Now < until)
        {
            wishes.skill = skill;
            wishes.chargeLv = chargeLv;
        }
    }

    /// <summary>
    /// isNew is true only in the frame of the press. A held button can repeat the default attack,
    /// but everything else here needs a new press.
    /// </summary>
    void Hold(SkillTouchButtonController button, bool isNew, ref BarWishes wishes)
    {
        if (button.notUseButton)
        {
            // Only a new press gets an explanation, or else holding the button would ask for the
            // message in each frame.
            if (isNew)
                TellWhyNot(button);
            return;
        }
        // While the attack button is held, attacks repeat only if there is a target. Without a target, each attack would move the character
        // towards the next monster.
        if (button is { kind: ShortcutKind.Attack, isPressing: true }
            && (isNew || !isJumping && !isAutoPlayAiming && !GoesAfterFoe() && skillContoroler.HasTarget(DefaultAttackSkill)))
        {
            // A press ends a running gesture, but merely holding does not. During a gesture, the
            // press is used up by ending it and starts no attack.
            wishes.any |= isNew;
            if (!isEmotioning)
                wishes.skill = DefaultAttackSkill;
        }
        if (!isNew)
            return;
        wishes.jump |= button.kind == ShortcutKind.Jump;
        wishes.step |= button.kind == ShortcutKind.Step;
        wishes.any |= wishes.jump || wishes.step;
        if (button.kind == ShortcutKind.Mount)
            UseMount();
        else if (button.kind == ShortcutKind.SkillBoost)
            StartTask(SwitchSkillBoost());
    }

    /// <summary>
    /// The first reason that fits wins, so a rider is told to get off before hearing about weapons
    /// or missing skills. If none fits, nothing is shown.
    /// </summary>
    void TellWhyNot(SkillTouchButtonController button)
    {
        if (isMounted && button.kind is not (ShortcutKind.Non or ShortcutKind.Item or ShortcutKind.Jump or ShortcutKind.Mount))
            InformTextWindow.ShowText(MountExec.getOffFirst, isDuplicationCheck: true);
        else if (button.skillInstance is { isLearned: true, skillitem: { } skill } && !HoldsWeaponFor(button.skillInstance))
            InformTextWindow.ShowText(string.Format(StringTable.SkillWantsWeapon, skill.japanese_name, skill.weaponNames), isDuplicationCheck: true);
        else if (button.skillInstance is { isLearned: false, skillitem: { } unknown })
            StartTask(NextStep.TellHowToLearn(unknown, this));
        else if (button.itemInstance is { isLocked: true })
            InformTextWindow.ShowText(StringTable.GetStringTable(StringTable.TableData.BagBlacksmithError5), isDuplicationCheck: true);
        else if (button.itemInstance is { amount: 0, element: var item })
            InformTextWindow.ShowText(string.Format(StringTable.ItemIsUsedUp, item.jpName), isDuplicationCheck: true);
        else if (button.isRecoveryInvalid)
            InformTextWindow.ShowText(StringTable.GetStringTable(StringTable.TableData.BagBlacksmithError6), isDuplicationCheck: true);
    }

    void LetGo(SkillTouchButtonController button, ShortCutManager bar, ref BarWishes wishes)
    {
        // Comes before the check for a cancelled press, because letting go of the attack button
        // must end queued attacks and the pursuit in any case.
        if (button.kind == ShortcutKind.Attack)
        {
            reservedContinuous = false;
            reservedChain = null;
            LetQuarryGo();
        }
        // A cancelled press starts nothing, neither gesture nor skill nor item.
        if (button.pressCancel)
            return;
        if (button.emotionElement is { } emotion)
            Show(emotion, ref wishes);
        else if (button is { kind: ShortcutKind.Skill, skillInstance: { RemainCoolTime: < EarlyTime } skill })
        {
            wishes.any = true;
            wishes.skill = skill;
            // Charging counts only from the end of the cooldown: held for 2 seconds with the
            // cooldown over for 0.5, the skill is charged for 0.5. As the button already works in
            // the last half second of the cooldown, the time can also be negative.
            wishes.chargeLv = skill.GetChargeLv(Math.Min(button.TouchedTime, Clock.Now - skill.CoolEndTime));
            bar.SkillCoolingAdd(skill);
        }
        else if (button.itemInstance is { IsReadyInput: true } item && !bar.isItemUsing && ItemUtil.UseCheckRecoveryItemWithPopUp(item.element, isHPMax, isSPMax))
        {
            // The flag is raised before the item is used, and the check above refuses further
            // items while one is in use.
            bar.AllItemUseFlag(true);
            bar.ItemUse(button, null);
        }
    }

    void Show(EmotionElement emotion, ref BarWishes wishes)
    {
        // During a gesture, another one only asks for the running one to end. The screenshot is
        // exempt, so a pose can be photographed.
        if (isEmotioning && emotion.emotion_no != GameConstants.emotionNo_Screenshot)
            wishes.any = true;
        else
            Show(emotion);
    }

    IEnumerator SwitchSkillBoost()
    {
        // The main UI stays hidden while the chosen routine runs, and returns only after it has
        // finished. The state is read once at the start to choose between switching on and off.
        UIManager.MainUIVisible = false;
        yield return skillBoostState == SKILLBOOST_STATE.NONE
            ? SkillBoostExec.UseSkillBoostExec(null, 0, isShortCut: true)
            : SkillBoostExec.CancelSkillBoostExec(null);
        UIManager.MainUIVisible = true;
    }

    void ShowCoolTimes()
    {
        foreach (var button in shortcutButtonS)
            ShowCoolTime(button);
        foreach (var button in hiddenShortcutButtonS)
            ShowCoolTime(button);
    }

    /// <summary>
    /// The kind of button decides where the times come from: skills and items carry their own,
    /// while step and mount use those of the character. A button that fits no case is left as it
    /// is.
    /// </summary>
    void ShowCoolTime(SkillTouchButtonController button)
    {
        if (button is { kind: ShortcutKind.Skill, skillInstance: { } skill })
            button.SetSkillCoolTime(skill.CoolStartTime, skill.CoolEndTime);
        else if (button.itemInstance is { } item)
            button.SetCoolTime(item.CoolStartTime, item.CoolEndTime, forceSet: false);
        else if (button.kind == ShortcutKind.Step)
            button.SetCoolTime(StepCoolStartTime, StepCoolEndTime, forceSet: false);
        else if (button.kind == ShortcutKind.Mount)
            button.SetCoolTime(mountCoolStartTime, mountCoolEndTime, forceSet: false);
    }
}
