/*
 * Builds sections whose rows depend on lists in the total instead of a fixed set of fields. Each
 * query takes one entry, looks up its skill or job by number, and spreads it into several rows for
 * AddSection. A null list gives no rows, and an entry whose skill or job is unknown is skipped, as
 * there would be no name to show.
 */
using static StringTable;
using static StringTable.TableData;

// Bonuses for single skills, and on damage against single jobs.
public partial class CorrectionEffectCellListContentViewController
{
    // Each row names the skill, followed in brackets by the kind of bonus.
    void SkillDamageEffectCreate(BuffAffectInfo total) => AddSection(CorrectionEffectUI150, hasLimits: true,
        from buff in total.skillAbilityBuffInfoS ?? []
        let skill = GlobalResources.instance.skillItemData.Find(buff.skillItemId, -1)
        where skill is not null
        from row in (Row[])
        [
            Share($"{skill.fullName}({GetStringTable(CorrectionEffectUI163)}", skill.icon_texture_name, buff.playerSkillRateFix),
            Share($"{skill.fullName}({GetStringTable(CorrectionEffectUI164)}", skill.icon_texture_name, buff.mobSkillRateFix),
            Share($"{skill.fullName}({GetStringTable(CorrectionEffectUI165)}", skill.icon_texture_name, buff.limitOverRateFix),
        ]
        select row);

    /// <summary>
    /// Percentages and fixed amounts against the same job have the same label and differ only in
    /// the format of their value.
    /// </summary>
    void DamageJobEffectCreate(BuffAffectInfo total)
    {
        var max = ToConstRate(Constants.jobDamageRateMax);
        var min = ToConstRate(Constants.jobDamageRateMin);
        // The fixed amounts create their Row directly, because Whole takes a key of the string
        // table and these labels are already composed text.
        AddSection(CorrectionEffectUI124, hasLimits: true,
            from buff in total.jobBuffS ?? []
            let job = GlobalResources.instance.jobData.FindByJobID(buff.jobNo)
            where job is not null
            from row in (Row[])
            [
                Share(Of(job, CorrectionEffectUI127), "", buff.addDamageUpRate, max),
                Share(Of(job, CorrectionEffectUI128), "", buff.addResistRate, max),
                new(Of(job, CorrectionEffectUI127), "", ToValue(true, buff.addDamageUpFix, 0)),
                new(Of(job, CorrectionEffectUI128), "", ToValue(true, buff.addResistFix, 0)),
                Share(Of(job, CorrectionEffectUI168), "", buff.addLimitDamageUpRate, min),
                Share(Of(job, CorrectionEffectUI169), "", buff.addLimitDamageResistRate, min),
            ]
            select row);
    }

    /// <summary>
    /// Same pattern as DamageJobEffectCreate, but from the list for rings, with percentages only
    /// and without limits.
    /// </summary>
    void DamageJobRingEffectCreate(BuffAffectInfo total) => AddSection(CorrectionEffectUI199, hasLimits: true,
        from buff in total.featureRingSkillBuffS ?? []
        let job = GlobalResources.instance.jobData.FindByJobID(buff.jobNo)
        where job is not null
        from row in (Row[])
        [
            Share(Of(job, CorrectionEffectUI127), "", buff.addDamageUpRate),
            Share(Of(job, CorrectionEffectUI128), "", buff.addResistRate),
        ]
        select row);

    /// <summary>
    /// Static, as it uses nothing of the page. The label is never empty because of the brackets, so
    /// these rows are left out only for their value.
    /// </summary>
    static string Of(JobElement job, TableData kind) => $"{job.shortname}({GetStringTable(kind)})";
}
