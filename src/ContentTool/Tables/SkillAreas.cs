namespace ContentTool.Tables;

/// <summary>
/// Derives a skill's elements and its possible targets from its hit areas. The skill's description uses these values, so that it always
/// matches the skill's effect.
/// </summary>
static class SkillAreas
{
    static GlobalResources Tables => GlobalResources.instance;

    /// <summary>Returns the elements of the damage that the skills deal, in the format of the table's column.</summary>
    public static string Elements(IEnumerable<string> skills) => string.Join('|', Of(skills).Where(area => area is { isDamageSkill: true, damage_element: > 0 })
        .Select(area => CommonUtilBase.GetElementLevel1((ElementType)area.damage_element)).Distinct().Order());

    public static bool ReachParty(IEnumerable<string> skills) =>
        Of(skills).Any(area => area.hit_target > 0 && (area.hit_target & AttackCollisionElement.HIT_TARGET_MASK_PT) != 0);

    static IEnumerable<AttackCollisionElement> Of(IEnumerable<string> skills) => skills.SelectMany(Chain)
        .SelectMany(skill => skill.hit_group_no).Where(group => group > 0).SelectMany(group => Tables.attackCollisionGroupData.Find(group))
        .Select(volume => Tables.attackCollisionData.Find(volume.hit_area_no)).OfType<AttackCollisionElement>();

    // Returns the skills that follow each other in a combo. The last one may lead back to the first.
    static HashSet<SkillElement> Chain(string id)
    {
        var chain = new HashSet<SkillElement>();
        for (var skill = Tables.skillData.Find(id); skill is not null && chain.Add(skill);)
            skill = Tables.skillData.Find(skill.derivation_skill_id);
        return chain;
    }
}
