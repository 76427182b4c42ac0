using static SkillControler.SkillState;

// Which skill a press means, until the bar has buttons of its own: the attack first, then what was learned.
public partial class PlayerController
{
    readonly List<SkillInstance> _learned = [];

    /// <summary>Takes the skills that the character has learned.</summary>
    public void SetLearnedSkills(IEnumerable<int> skillItemNos)
    {
        _learned.Clear();
        foreach (var no in skillItemNos)
            if (GlobalResources.instance.skillItemData.Find(no) is { trigger: SkillItemElement.SkillTrigger.ACTIVE } skill)
                _learned.Add(new(skill, rightEquipWeaponType, leftEquipWeaponType));
    }

    /// <summary>Does with skills what the player wants, and tells whether that leaves no time for anything else.</summary>
    bool UseSkills()
    {
        var input = CanAct ? PressedSkill() : null;
        if (!skillContoroler.isAttacking())
        {
            skillChainLog.Clear();
            (reservedContinuous, reservedChain) = (false, null);
        }
        if (input is { IsReadyInput: true })
            Reserve(input);
        if (GoOn() || _interruptSkill != null && !isAnyAction && StartInterrupt() || input is { IsReadyInput: true } && !isAnyAction && StartSkill(input, 0))
            SheatheCancel();
        return skillContoroler.isAttacking();
    }

    SkillInstance? PressedSkill()
    {
        if (PadInput.GetButtonDown(PadInput.ActionType.Fire1) || PadInput.GetButton(PadInput.ActionType.Fire1) && !isJumping)
            return DefaultAttackSkill;
        for (var i = 0; i < _learned.Count && PadInput.ActionType.Fire2 + i <= PadInput.ActionType.Fire7; i++)
            if (PadInput.GetButtonDown(PadInput.ActionType.Fire2 + i))
                return _learned[i];
        return null;
    }

    // While a skill takes effect, the next one is noted.
    void Reserve(SkillInstance input)
    {
        if (!skillContoroler.CheckSkillState(Appears) && !(skillContoroler.CheckSkillState(DelayAfterCast) && UsingSkillElement() is { ignoreStiffenSkillReserve: false }))
            return;
        if (input == skillChainLog.LastOrDefault())
            reservedContinuous |= UsingSkillElement() is { derivation_type: SkillElement.DERIVATION_TYPE_CONTINUOUS };
        else
            reservedChain = (input, 0);
    }

    bool GoOn()
    {
        if (UsingSkillElement() is not { } skill || skillChainLog.LastOrDefault() is not { } last)
            return false;
        if (reservedCounterSkill)
        {
            reservedCounterSkill = false;
            return StartSkill(last, 0, skill.derivation_skill_id);
        }
        if (!skillContoroler.CheckSkillState(DelayAfterCast))
            return false;
        if (skill.derivation_type == SkillElement.DERIVATION_TYPE_COMBINATION || reservedContinuous)
        {
            reservedContinuous = false;
            return StartSkill(last, 0, skill.derivation_skill_id);
        }
        if (reservedChain is not var (next, level))
            return false;
        reservedChain = null;
        return StartSkill(next, level);
    }

    bool StartInterrupt()
    {
        var skill = new SkillInstance(_interruptSkill!);
        _interruptSkill = null;
        return StartSkill(skill, 0);
    }
}
