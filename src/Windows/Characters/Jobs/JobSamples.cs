using System.Runtime.CompilerServices;

/// <summary>
/// Sample data for the window preview: a character with the job Blade who nearly meets the conditions of the next job, and the skills of
/// that next job, all of them learned.
/// </summary>
static class JobSamples
{
    const int Blade = 2, Shearblade = 12, WarmShard = 4010081, LostWool = 4010021;

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<JobUnlockContentView>(page => JobUnlockContentViewController.Fill<JobUnlockContentViewController>(page, null, Job(Shearblade))
            .SetContent(GlobalResources.instance.secondFeatureSettingData.Find(Shearblade)!, Job(Blade), 14,
                [new() { itemNo = WarmShard, itemCount = 5 }, new() { itemNo = LostWool, itemCount = 31 }]));
        WindowPreview.AddSample<JobChangeSkillContentView>(page => JobChangeSkillContentViewController.Fill(page, null, Job(Shearblade))
            .SetContent([new() { job_no = Shearblade, is_skill_complete = true, master_skillitem_no = 302 }], [301, 302, 303]));
    }

    static JobElement Job(int no) => GlobalResources.instance.jobData.FindByJobID(no)!;
}
