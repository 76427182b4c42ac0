public partial class SkillItemElement
{
    /// <summary>
    /// String IDs of all skills that this entry can start, beginning with the uncharged ones. Each ID is listed only once.
    /// </summary>
    public List<string> GetSkillIds()
    {
        var ids = new List<string>();
        GetSkillIds(ids);
        return ids;
    }

    /// <summary>Adds to a list the string IDs of all skills that this entry can start.</summary>
    public void GetSkillIds(List<string> list)
    {
        foreach (var id in (ReadOnlySpan<string>)
        [
            charge0_normal_skill_id, charge0_jumpping_skill_id, charge0_riding_skill_id, charge1_normal_skill_id, charge1_jumpping_skill_id, charge1_riding_skill_id,
            charge2_normal_skill_id, charge2_jumpping_skill_id, charge2_riding_skill_id, charge3_normal_skill_id, charge3_jumpping_skill_id, charge3_riding_skill_id,
        ])
            if (id.Length > 0 && !list.Contains(id))
                list.Add(id);
    }
}
