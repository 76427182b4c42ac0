namespace Morvik.AutoGuide.ActionNode;

// Chooses the next skill in a fight.
public sealed partial class AttackTargetActionNode
{
    readonly List<SkillInstance> firstSkillList = [], secondarySkillList = [];

    /// <summary>
    /// Chooses a random skill from the shortcut bar that is ready to use. Skills with a cooldown are preferred; if there are none, the
    /// normal attack is used. The visible page of the bar never changes, because players use its keys to drink tea and to sidestep.
    /// </summary>
    SkillInstance? GetCandidateSkill()
    {
        if (ShortCutManager.m_inst is not { } bar || UIManager.inst.isShortcutRegist)
            return null;
        if (FindReadySkills(bar) is not { Count: > 0 } ready)
            return isOnlyHealing ? null : UsualBlow;
        var chosen = ready[GameRandom.Range(0, ready.Count)];
        bar.SkillCoolingAdd(chosen);
        return chosen;
    }

    SkillInstance? UsualBlow => AutoGuideUtils.CheckCanUseSpecialSkill(Owner.hidenAttackSkillButton, Owner.DefaultAttackSkill) ? Owner.DefaultAttackSkill : null;

    /// <summary>Whether a better skill than the normal attack is ready.</summary>
    bool IsAnySkillReady => ShortCutManager.m_inst is { } bar && FindReadySkills(bar).Count > 0;

    List<SkillInstance> FindReadySkills(ShortCutManager bar)
    {
        firstSkillList.Clear();
        secondarySkillList.Clear();
        var usesAllPages = GlobalParameter.Get(ParameterType.EnableShortcutAutoChange, false);
        for (var page = 0; page < bar.ShortcutPageMax; page++)
        {
            if (page != bar.shortCutPageIndex && !usesAllPages)
                continue;
            for (var slot = 0; slot < bar.slotNum; slot++)
            {
                if (bar.currentShortcuts?.shortcutData[page, slot] is SkillShortcutData { skill: var skill } && AutoGuideUtils.CheckCanUseSkillInstance(Owner, skill)
                    && (!isOnlyHealing || skill.normalSkill!.autoSkillType == SkillElement.AutoSkillType.Heal))
                    Add(skill.normalSkill!.cool_time > 0 ? firstSkillList : secondarySkillList, skill);
            }
        }
        // Characters with ranged weapons do not run up to a target to use a skill with a shorter range than their normal attack.
        if (Owner.DefaultAttackSkill?.normalSkill is { } usual)
        {
            firstSkillList.RemoveAll(ready => IsTooShort(ready, usual));
            secondarySkillList.RemoveAll(ready => IsTooShort(ready, usual));
        }
        return firstSkillList.Count > 0 ? firstSkillList : secondarySkillList;
    }

    bool IsTooShort(SkillInstance skill, SkillElement usual) =>
        skill.normalSkill is { isAutoSkillAllyTarget: false } row && GetSkillRange(row).Max < GetSkillRange(usual).Max
        && CanUsableSkill(Owner, simulateInputSkillTarget, row, out _).HasFlag(CanUsableSkillState.OutOfRange);

    static void Add(List<SkillInstance> list, SkillInstance skill)
    {
        if (!list.Exists(known => known.SkillItemNo == skill.SkillItemNo))
            list.Add(skill);
    }
}
