using static AttackCollisionElement;

// What belongs to a skill: those that follow it, its effects, and whom it is for.
public partial class SkillElement
{
    /// <summary>The skills that follow one after the other. A loop in the table ends.</summary>
    public static List<SkillElement> GetDeriveSkills(SkillElement? skill, int right, int left)
    {
        var chain = new List<SkillElement>();
        while (skill is { derivation_skill_id.Length: > 0 }
            && skill.tables.skillData.Find(skill.derivation_skill_id, right, left) is { } next && !chain.Contains(next))
            chain.Add(skill = next);
        return chain;
    }

    /// <summary>The skills of some identifiers, then all that follow them, each once.</summary>
    public static List<SkillElement> GetSkillElementsAddDeriveSkills(IEnumerable<string> skillIds, int right = 0, int left = 0)
    {
        var skills = skillIds.Select(id => GlobalResources.instance.skillData.Find(id, right, left)).OfType<SkillElement>().Distinct().ToList();
        return [.. skills.Concat(skills.SelectMany(skill => GetDeriveSkills(skill, right, left))).Distinct()];
    }

    /// <summary>All effects that some skills show.</summary>
    public static List<EffectElement> GetEffectsBySkills(IEnumerable<SkillElement?> skills)
    {
        var (effects, areas) = (new List<string>(), new List<long>());
        foreach (var skill in skills.OfType<SkillElement>())
        {
            foreach (var motion in skill.skill_motion_by_weapon().OfType<SkillMotionElement>())
                effects.AddRange([motion.adjustment_effect_id, motion.spellcasting_effect_id, motion.invoke_effect_id]);
            foreach (var group in skill.hit_group_no.Where(group => group > 0))
                areas.AddRange(GlobalResources.instance.attackCollisionGroupData.Find(group).Select(volume => volume.hit_area_no));
        }
        foreach (var area in areas.Distinct().Select(GlobalResources.instance.attackCollisionData.Find).OfType<AttackCollisionElement>())
            effects.AddRange([area.display_effect_id, area.damage_effect_id]);
        return [.. effects.Distinct().Select(GlobalResources.instance.effectData.Find).OfType<EffectElement>()];
    }

    /// <summary>Whom auto-play uses a skill on. Where the table does not say it, its first volume that does harm or good tells.</summary>
    public static AutoSkillTarget AutoPlaySkillTarget(SkillElement skill)
    {
        if (skill.autoSkillTarget != 0 || !skill.tables.constData.isAutoSkillTargetCalc)
            return skill.autoSkillTarget;
        var area = skill.hit_group_no.SelectMany(group => skill.tables.attackCollisionGroupData.Find(group))
            .Select(volume => skill.tables.attackCollisionData.Find(volume.hit_area_no))
            .FirstOrDefault(area => area is { judgement_exist_time: > 0 }
                && (area.damage_player_coefficient != 0 || area.damage_monster_coefficient != 0)
                && (area.hit_target & HIT_TARGET_MASK_ExFRIEND) == 0);
        return area is null ? skill.autoSkillTarget : TargetOf(area.hit_target);
    }

    static AutoSkillTarget TargetOf(int mask)
    {
        var isSelf = (mask & HIT_TARGET_MASK_SELF) != 0;
        return isSelf && (mask & HIT_TARGET_MASK_PT) != 0 ? AutoSkillTarget.PartySelf
            : isSelf && (mask & HIT_TARGET_MASK_FRIEND) != 0 ? AutoSkillTarget.AllySelf
            : isSelf ? AutoSkillTarget.Self
            : (mask & HIT_TARGET_MASK_FRIEND) != 0 ? AutoSkillTarget.Ally
            : (mask & HIT_TARGET_MASK_PT) != 0 ? AutoSkillTarget.Party
            : AutoSkillTarget.Enemy;
    }
}
