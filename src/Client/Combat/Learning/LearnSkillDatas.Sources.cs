using System.Collections;

// Lists the skills from each source: jobs, rings and items. All methods return their list through a callback.
public partial class LearnSkillDatas
{
    /// <summary>Skills that a character can currently learn in the skill tree of a job.</summary>
    public IEnumerator GetUnlockJobSkill(Action<List<LearnInfo>> callback, int jobNo)
    {
        callback([.. tables.skillTreeNodeList.Find(jobNo).Select(node => node.skillItem).OfType<SkillItemElement>()
            .Where(skill => (jobNo != GameConstants.FEATURE_ID_NOVICE || skill.CheckFeature(PlayerController.inst.jobNo)) && IsOffered(skill))
            .Select(skill => GetIsLearn(skill) ? new LearnInfo(true, GetLernMaxLevelSkill(skill)) : new LearnInfo(false, skill))]);
        yield break;
    }

    /// <summary>Skills that every character has from the beginning, and skills that every job can learn.</summary>
    public IEnumerator GetUnlockNoviceSkill(Action<List<LearnInfo>> callback) =>
        GetUnlockJobSkill(
            learned => callback([.. tables.skillItemData.defaultSkills.Select(skill => new LearnInfo(true, skill)), .. learned]),
            GameConstants.FEATURE_ID_NOVICE);

    /// <summary>Skills that characters keep from jobs that they have mastered.</summary>
    public IEnumerator GetUnlockMasterSkill(Action<List<LearnInfo>> callback, int currentJobNo)
    {
        JobStrageRespons.JobStrageInfo[] had = [];
        yield return CommonApi.GetJobStrageList(jobs => had = jobs);
        callback([.. Known(had.Where(job => job.job_no != currentJobNo && job.master_skillitem_no > 0).Select(job => job.master_skillitem_no))
            .Select(skill => new LearnInfo(true, skill, isMasterRegist: true))]);
    }

    public IEnumerator GetUnlockRingSkill(Action<List<LearnInfo>> callback) => Lent(callback, learnSkillsFromSlot ?? []);

    public IEnumerator GetUnlockFeatureRingSkill(Action<List<LearnInfo>> callback, int featureNo) => Lent(callback,
        (learnFeatureRingSkills ?? []).Where(no => tables.featureRingSkillData.FindBySkillItem(no)?.featureTypeId == featureNo));

    public IEnumerator GetUnlockItemLearnSkill(Action<List<LearnInfo>> callback) => Lent(callback, itemLearnSkills.Select(skill => skill.skillitem_no));

    bool IsOffered(SkillItemElement skill) => (skill.condition_display != 1 || IsPreconditionSkill(skill.precondition_skill_item_no))
        && (skill.clear_quest_no == 0 || !skill.hideNoClearQuest || IsClearQuest(skill.clear_quest_no))
        && PlayerController.inst.ReincarnationCount >= skill.limit_reincarnation_count_min;

    static IEnumerator Lent(Action<List<LearnInfo>> callback, IEnumerable<int> numbers)
    {
        callback([.. Known(numbers).Select(skill => new LearnInfo(true, skill, isScriptRegist: true))]);
        yield break;
    }

    static IEnumerable<SkillItemElement> Known(IEnumerable<int> numbers) => numbers.Select(no => tables.skillItemData.Find(no)).OfType<SkillItemElement>();
}
