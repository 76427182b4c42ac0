using static LearnSkillDatas;
using static SkillTreeRegistData.LevelDownResultInfo;

// Giving up skill levels in the plan.
public partial class SkillTreeRegistData
{
    /// <summary>Whether all levels that would be lost are only planned, so that giving them up needs no reset.</summary>
    public bool CheckLevelDownInSimulate(SkillItemElement targetSkillItemElement, bool isPreview) =>
        isPreview || IsOnlyPlanned(GetBulkLevelDownData(simulateData.jobLearnInfoList, targetSkillItemElement).harmDataList);

    /// <summary>
    /// Tests giving up a level without changing the plan. With <paramref name="isBulk"/>, other skills that require it are given up as
    /// well.
    /// </summary>
    public LevelDownResultInfo GetLevelDownResultInfo(SkillItemElement targetSkillItemElement, bool isBulk, bool isPreview)
    {
        var result = new LevelDownResultInfo(targetSkillItemElement);
        var (kept, harmed) = GetBulkLevelDownData(simulateData.jobLearnInfoList, targetSkillItemElement);
        if (!isBulk && harmed.Count >= 2)
        {
            result.failedResult = FailedResult.PreconditionSkill;
            return result;
        }
        foreach (var harm in harmed)
            result.transitionDataList.AddRange(StepsDown(harm));
        if (IsOnlyPlanned(harmed))
            return result;
        if (skillResetType == SkillResetType.CanNot)
        {
            result.failedResult = FailedResult.SkillResetItem;
            return result;
        }
        LearnAgain(result, kept, isPreview);
        return result;
    }

    /// <summary>Divides the learned skills into those that can stay if a certain level is given up, and those that cannot.</summary>
    public static BulkLevelDownData GetBulkLevelDownData(List<LearnInfo> jobLearnInfoList, SkillItemElement? ignoreSkillItemElement)
    {
        var ignoredSeries = ignoreSkillItemElement is null ? [] : skillItemData.FindSkillSeriesItems(ignoreSkillItemElement);
        var kept = new List<SkillItemElement>();
        var harmed = new List<HarmData>();
        foreach (var info in jobLearnInfoList.Where(info => info.isLearn))
        {
            if (kept.Contains(info.element))
                continue;
            var roots = Roots(info.element);
            if (roots.Count == 0)
            {
                var lower = skillItemData.FindSkillSeriesItems(info.element).Where(level => level.skill_level < info.element.skill_level).Reverse()
                    .FirstOrDefault(level => (roots = Roots(level)).Count > 0);
                harmed.Add(new(info.element, lower));
            }
            kept.AddRange(roots.Except(kept).ToArray());
        }
        return new(kept, [.. harmed.OrderBy(harm => harm.nextElement is null ? -1 : kept.IndexOf(harm.nextElement))]);

        List<SkillItemElement> Roots(SkillItemElement skill) => SkillTreeUtil.GetRootsSkillItemElementHashSet(skill, ignoreSkillItemElement, ignoredSeries);
    }

    /// <summary>Simulates a reset, after which all remaining skills are learned again.</summary>
    void LearnAgain(LevelDownResultInfo result, List<SkillItemElement> kept, bool isPreview)
    {
        var trial = new SkillTreeSimulateData([], [], paybackStatus, paybackStatus);
        foreach (var skill in kept)
        {
            var level = CreateSkillLevelUpData(true, skill, trial.currentStatus, trial.jobLearnInfoList);
            result.transitionDataList.Find(step => step.nextSkillItemElement == skill)?.nextSkillLevelUpData = level;
            if (result.failedLevelUpData is null)
                TryToLearn(trial, level, isPreview, failed => (result.failedLevelUpData, result.failedResult) = (failed, FailedResult.Learn));
        }
        if (result.failedLevelUpData is null)
            result.overwriteStatus = trial.currentStatus;
    }

    bool IsOnlyPlanned(List<HarmData> harmed) => harmed.SelectMany(StepsDown).All(step => simulateData.registInfoList.Exists(change =>
        change.levelKind == RegistInfo.LevelKind.Up && change.nextLearnInfo.element == step.preSkillItemElement));

    static IEnumerable<TransitionData> StepsDown(HarmData harm)
    {
        SkillItemElement? next;
        for (var level = harm.currentElement; level != harm.nextElement; level = next)
        {
            next = LevelBelow(level);
            yield return new(level, next);
            if (next is null)
                yield break;
        }
    }
}
