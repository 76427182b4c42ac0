/*
 * Checks whether levels can be learned by playing them through on a trial state built from the
 * current plan. GetLevelUpResultInfo takes the levels in order, has CreateSkillLevelUpData compare
 * each with what the trial holds by then, and lets TryToLearn register it there if its conditions
 * are met. The giving-up code uses the same two helpers to relearn skills after a simulated reset,
 * so a change to them affects both directions.
 */
using static LearnSkillDatas;

// Learning skill levels in the plan.
public partial class SkillTreeRegistData
{
    /// <summary>
    /// Tests learning a level without changing the plan. With <paramref name="isBulk"/>, all levels that it requires are learned as well.
    /// </summary>
    public LevelUpResultInfo GetLevelUpResultInfo(SkillItemElement nextSkillItemElement, bool isBulk, bool isPreview)
    {
        var result = new LevelUpResultInfo(nextSkillItemElement);
        var trial = new SkillTreeSimulateData(simulateData.registInfoList, simulateData.jobLearnInfoList, simulateData.currentStatus, simulateData.levelDownStatus);
        // Order matters, because each level is judged with the earlier ones already registered in
        // the trial.
        foreach (var skill in isBulk ? GetBulkLevelUpElementList(nextSkillItemElement, trial.jobLearnInfoList) : [nextSkillItemElement])
        {
            var level = CreateSkillLevelUpData(true, skill, trial.currentStatus, trial.jobLearnInfoList);
            result.levelUpDataList.Add(level);
            if (skill == nextSkillItemElement)
                result.nextSkillLevelUpData = level;
            // After the first failure the trial stays as it is, but the remaining levels still get
            // their entries in the list.
            if (result.failedLevelUpData is null)
                TryToLearn(trial, level, isPreview, failed => result.failedLevelUpData = failed);
        }
        return result;
    }

    /// <summary>
    /// Levels already covered by a learned one drop out, so the list lacks the target itself if
    /// that is learned.
    /// </summary>
    public static List<SkillItemElement> GetBulkLevelUpElementList(SkillItemElement targetSkillItemElement, List<LearnInfo> jobLearnInfoList) =>
        SkillTreeUtil.GetRootsSkillItemElementHashSet(targetSkillItemElement).FindAll(skill => !IsLearned(skill, jobLearnInfoList));

    /// <summary>Conditions of a level, compared with the given skills and resources.</summary>
    public SkillLevelUpData CreateSkillLevelUpData(bool isLevelUp, SkillItemElement element, Status status, List<LearnInfo> learnInfoList)
    {
        var before = SkillMenuMethod.GetPreconditionSkillLearnList(element, learnSkillDatas);
        var others = SkillMenuMethod.GetExclusiveSkillLearnList(element, learnSkillDatas);
        UpdateSkillLearnList(before, learnInfoList);
        UpdateSkillLearnList(others, learnInfoList);
        return new(isLevelUp, element, status.jobExp, status.skillPoint, playerLevel, targetJobNo,
            SkillMenuMethod.GetItemPossessionNumList(element, status.bagItemList, status.garageItemList), before, others);
    }

    // Skills outside this job's tree are not part of the plan, so the server's data are used for them.
    void UpdateSkillLearnList(List<(SkillItemElement skill, bool isLearn)> skillLearnList, List<LearnInfo> jobLearnInfoList)
    {
        for (var i = 0; i < skillLearnList.Count; i++)
        {
            // The whole series is compared, since the tree's node may carry the number of another
            // level of the same skill.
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

    /// <summary>
    /// A higher level of the same series counts too: with level 3 learned, levels 1 and 2 are
    /// learned, but level 4 is not.
    /// </summary>
    static bool IsLearned(SkillItemElement skill, List<LearnInfo> jobLearnInfoList)
    {
        var series = skillItemData.FindSkillSeriesItems(skill);
        return jobLearnInfoList.Exists(info => info.isLearn && info.element.skill_level >= skill.skill_level && series.Contains(info.element));
    }
}
