using static LearnSkillDatas;

// What it takes to learn a level.
public partial class SkillTreeRegistData
{
    /// <summary>Tries it without changing the plan; in bulk with everything that has to be learned before.</summary>
    public LevelUpResultInfo GetLevelUpResultInfo(SkillItemElement nextSkillItemElement, bool isBulk, bool isPreview)
    {
        var result = new LevelUpResultInfo(nextSkillItemElement);
        var trial = new SkillTreeSimulateData(simulateData.registInfoList, simulateData.jobLearnInfoList, simulateData.currentStatus, simulateData.levelDownStatus);
        foreach (var skill in isBulk ? GetBulkLevelUpElementList(nextSkillItemElement, trial.jobLearnInfoList) : [nextSkillItemElement])
        {
            var level = CreateSkillLevelUpData(true, skill, trial.currentStatus, trial.jobLearnInfoList);
            result.levelUpDataList.Add(level);
            if (skill == nextSkillItemElement)
                result.nextSkillLevelUpData = level;
            if (result.failedLevelUpData is null)
                TryToLearn(trial, level, isPreview, failed => result.failedLevelUpData = failed);
        }
        return result;
    }

    public static List<SkillItemElement> GetBulkLevelUpElementList(SkillItemElement targetSkillItemElement, List<LearnInfo> jobLearnInfoList) =>
        SkillTreeUtil.GetRootsSkillItemElementHashSet(targetSkillItemElement).FindAll(skill => !IsLearned(skill, jobLearnInfoList));

    /// <summary>What a level asks for if the skills are as in a list, and with what there is then.</summary>
    public SkillLevelUpData CreateSkillLevelUpData(bool isLevelUp, SkillItemElement element, Status status, List<LearnInfo> learnInfoList)
    {
        var before = SkillMenuMethod.GetPreconditionSkillLearnList(element, learnSkillDatas);
        var others = SkillMenuMethod.GetExclusiveSkillLearnList(element, learnSkillDatas);
        UpdateSkillLearnList(before, learnInfoList);
        UpdateSkillLearnList(others, learnInfoList);
        return new(isLevelUp, element, status.jobExp, status.skillPoint, playerLevel, targetJobNo,
            SkillMenuMethod.GetItemPossessionNumList(element, status.bagItemList, status.garageItemList), before, others);
    }

    // Of skills outside this job's tree the server's word holds.
    void UpdateSkillLearnList(List<(SkillItemElement skill, bool isLearn)> skillLearnList, List<LearnInfo> jobLearnInfoList)
    {
        for (var i = 0; i < skillLearnList.Count; i++)
        {
            var skill = skillLearnList[i].skill;
            var series = skillItemData.FindSkillSeriesItems(skill);
            if (skillTreeNodeElementList.Exists(node => Array.Exists(series, level => level.skill_item_no == node.skillItemNo)))
                skillLearnList[i] = (skill, IsLearned(skill, jobLearnInfoList));
        }
    }

    static void TryToLearn(SkillTreeSimulateData trial, SkillLevelUpData level, bool isPreview, Action<SkillLevelUpData> onFailed)
    {
        if (level.GetPreconditionFailedResult(false, isPreview) == SkillLevelUpData.PreconditionFailedResult.None)
            trial.RegistSkill(level.selectSkill, isLearn: true);
        else
            onFailed(level);
    }

    static bool IsLearned(SkillItemElement skill, List<LearnInfo> jobLearnInfoList)
    {
        var series = skillItemData.FindSkillSeriesItems(skill);
        return jobLearnInfoList.Exists(info => info.isLearn && info.element.skill_level >= skill.skill_level && series.Contains(info.element));
    }
}
