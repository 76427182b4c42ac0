namespace Morvik.AutoGuide.ActionNode;

// Which skill comes next.
public sealed partial class AttackTargetActionNode
{
    readonly List<(SkillInstance Skill, int Page)> firstSkillList = [], secondarySkillList = [];

    /// <summary>Some skill of the bar that is ready, those first that have to rest after it. Without any, the usual blow.</summary>
    SkillInstance? GetCandidateSkill()
    {
        if (ShortCutManager.m_inst is not { } bar || UIManager.inst.isShortcutRegist)
            return null;
        if (FindReadySkills(bar) is not { Count: > 0 } ready)
            return UsualBlow;
        var (chosen, at) = ready[GameRandom.Range(0, ready.Count)];
        bar.ShortCutChange(at);
        bar.SkillCoolingAdd(chosen);
        return chosen;
    }

    SkillInstance? UsualBlow => AutoGuideUtils.CheckCanUseSpecialSkill(Owner.hidenAttackSkillButton, Owner.DefaultAttackSkill) ? Owner.DefaultAttackSkill : null;

    /// <summary>Whether the usual blow can make way for something better.</summary>
    bool IsAnySkillReady => ShortCutManager.m_inst is { } bar && FindReadySkills(bar).Count > 0;

    List<(SkillInstance Skill, int Page)> FindReadySkills(ShortCutManager bar)
    {
        firstSkillList.Clear();
        secondarySkillList.Clear();
        var isTurning = GlobalParameter.Get(ParameterType.EnableShortcutAutoChange, false);
        for (var page = 0; page < bar.ShortcutPageMax; page++)
        {
            if (page != bar.shortCutPageIndex && !isTurning)
                continue;
            for (var slot = 0; slot < bar.slotNum; slot++)
            {
                if (bar.currentShortcuts?.shortcutData[page, slot] is SkillShortcutData { skill: var skill } && AutoGuideUtils.CheckCanUseSkillInstance(Owner, skill))
                    Add(skill.normalSkill!.cool_time > 0 ? firstSkillList : secondarySkillList, skill, page);
            }
        }
        // An archer does not run up to somebody to kick him, but stops where his arrows reach.
        if (Owner.DefaultAttackSkill?.normalSkill is { } usual)
        {
            firstSkillList.RemoveAll(ready => IsTooShort(ready.Skill, usual));
            secondarySkillList.RemoveAll(ready => IsTooShort(ready.Skill, usual));
        }
        return firstSkillList.Count > 0 ? firstSkillList : secondarySkillList;
    }

    bool IsTooShort(SkillInstance skill, SkillElement usual) =>
        skill.normalSkill is { isAutoSkillAllyTarget: false } row && GetSkillRange(row).Max < GetSkillRange(usual).Max
        && CanUsableSkill(Owner, simulateInputSkillTarget, row, out _).HasFlag(CanUsableSkillState.OutOfRange);

    static void Add(List<(SkillInstance Skill, int)> list, SkillInstance skill, int page)
    {
        if (!list.Exists(known => known.Skill.SkillItemNo == skill.SkillItemNo))
            list.Add((skill, page));
    }
}
