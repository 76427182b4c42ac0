namespace Morvik.AutoGuide.ActionNode;

// Which skill comes next.
public sealed partial class AttackTargetActionNode
{
    readonly List<SkillInstance> firstSkillList = [], secondarySkillList = [];

    /// <summary>
    /// Some skill of the bar that is ready, those first that have to rest after it. Without any, the usual blow. The bar stays on the page of the
    /// player, who steps aside and drinks by the same keys as always.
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

    /// <summary>Whether the usual blow can make way for something better.</summary>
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
        // An archer does not run up to somebody to kick him, but stops where his arrows reach.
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
