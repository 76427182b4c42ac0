namespace ContentTool.Tables;

/// <summary>
/// Derives a skill's elements and its possible targets from its hitboxes. The skill's description uses these values, so that it always
/// matches the skill's effect.
/// </summary>
static class SkillAreas
{
    static GlobalResources Tables => GlobalResources.instance;

    /// <summary>Returns the elements of the damage that a skill deals, in the format of the table's column.</summary>
    public static string Elements(RowCells item) => string.Join('|', Of(item).Where(area => area is { isDamageSkill: true, damage_element: > 0 })
        .Select(area => CommonUtilBase.GetElementLevel1((ElementType)area.damage_element)).Distinct().Order());

    /// <summary>Returns "true" if a skill can help the user's party.</summary>
    public static string ReachParty(RowCells item) =>
        Of(item).Any(area => area.hit_target > 0 && (area.hit_target & AttackCollisionElement.HIT_TARGET_MASK_PT) != 0) ? "true" : "";

    // Returns the hitboxes of all motions of a skill. There is a column for the motion with each type of weapon.
    static IEnumerable<AttackCollisionElement> Of(RowCells item) => item.Columns.Keys.Where(column => column.EndsWith("_skill_id", StringComparison.Ordinal))
        .SelectMany(column => Chain(item[column]))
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
