/*
 * Tries three sources in a fixed order until one starts a skill: the follow-up or queued skill in
 * GoOn, the skill ordered by the server, then the new input. StartSkill adds each started skill to
 * skillChainLog, whose last entry Reserve and GoOn take as the current one.
 */
using static SkillControler.SkillState;

// Decides which skill follows the current one.
public partial class PlayerController
{
    /// <summary>
    /// Starts or queues skills according to the player's input. Returns whether a skill is running, because other actions then have to
    /// wait.
    /// </summary>
    bool UseSkills(in BarWishes wishes)
    {
        var input = wishes.skill;
        var chargeLv = wishes.chargeLv;
        if (!skillContoroler.isAttacking())
        {
            // StartSkill refuses a skill that is in the log, so a used skill would stay refused if
            // this were not emptied.
            skillChainLog.Clear();
            reservedContinuous = false;
            reservedCounterSkill = false;
            reservedChain = null;
        }
        if (input is { IsReadyInput: true })
            Reserve(input, chargeLv);
        var hasBegun = GoOn();
        if (!hasBegun && !isAnyAction && _interruptSkill is not null)
            hasBegun = StartInterrupt();
        if (!hasBegun && !isAnyAction && input is { IsReadyInput: true })
            hasBegun = StartSkill(input, chargeLv);
        if (hasBegun)
            SheatheCancel();
        return skillContoroler.isAttacking();
    }

    // While a skill takes effect, the next one is queued and starts afterwards.
    void Reserve(SkillInstance input, int chargeLv)
    {
        if (!skillContoroler.CheckSkillState(Appears)
            && !(skillContoroler.CheckSkillState(DelayAfterCast) && UsingSkillElement() is { ignoreStiffenSkillReserve: false }))
            return;
        // Pressing the current skill again counts only if it is continuous. Another skill replaces
        // the one queued before: after B and then C, C follows.
        if (input == skillChainLog.LastOrDefault())
            reservedContinuous |= UsingSkillElement() is { derivation_type: SkillElement.DERIVATION_TYPE_CONTINUOUS };
        else
            reservedChain = (input, chargeLv);
    }

    bool GoOn()
    {
        if (UsingSkillElement() is not { } skill || skillChainLog.LastOrDefault() is not { } last)
            return false;
        if (reservedCounterSkill)
        {
            // A counter does not wait for DelayAfterCast. Clearing the flag first means that a
            // refused start is not retried.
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
        // Cleared before the start, so that a refused order is dropped and addInteruptSkill can
        // accept another.
        _interruptSkill = null;
        return StartSkill(skill, 0);
    }
}
