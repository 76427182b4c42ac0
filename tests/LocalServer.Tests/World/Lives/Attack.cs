namespace LocalServer;

/// <summary>An attack skill: its duration in seconds, its total damage, and the IDs of its hitboxes.</summary>
sealed record Attack(string Name, SkillFacts Facts, double Time, float Strength, int[] Volumes)
{
    /// <summary>Returns the attacks that a character can use, each at its highest level, beginning with the strongest.</summary>
    public static List<Attack> Of(Server server, Character character)
    {
        var known = server.Skills.AtHand(character).Select(no => server.Tables.skillItemData.Find(no)!).ToList();
        return [.. known.Where(skill => skill.trigger == SkillItemElement.SkillTrigger.ACTIVE
            && !known.Exists(other => other.precondition_skill_item_no.Contains(skill.skill_item_no) && other.skill_level > skill.skill_level))
            .Select(skill => Read(server, skill)).Where(attack => attack.Strength > 0).OrderByDescending(attack => attack.Strength / attack.Time)];
    }

    public bool CanReach(float distance) => distance <= Facts.Skill.max_range;

    // Counts only one projectile if the skill shoots several in different directions, because the others cannot hit the same monster.
    static Attack Read(Server server, SkillItemElement skill)
    {
        var facts = server.Skills.Facts(skill.charge0_normal_skill_id)!;
        var volumes = facts.Skill.hit_group_no.Where(group => group > 0).SelectMany(server.Tables.attackCollisionGroupData.Find)
            .Where(volume => volume.direction_horizontal == 0).Select(volume => facts.Find(volume.hit_area_no)!.Area).Where(area => area.isDamageSkill)
            .SelectMany(area => Enumerable.Repeat(area, Math.Max((int)area.multistage_damage_count, 1))).ToArray();
        return new($"{server.Named("SkillItems", skill.skill_item_no, skill.japanese_name)} Lv{skill.skill_level}", facts,
            facts.Skill.spellcasting_time + facts.Skill.invoke_time + facts.Skill.stiffen_time,
            volumes.Sum(area => area.damage_monster_coefficient), [.. volumes.Select(area => (int)area.hit_area_no)]);
    }
}
