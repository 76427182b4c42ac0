using System.Collections;
using static LearnSkillDatas;
using static LerningSkillLoadResponsePacket;
using static SkillItemElement;
using static SkillTreeRegistData;

/// <summary>Changes that the player has planned on a page of the skill menu, but not confirmed.</summary>
public sealed class SkillMenuListData
{
    public SkillMenuListData(SkillMenuDataController menuData)
    {
        this.menuData = menuData;
        registData = new(menuData.selectedJobNo);
        registData.Init(PlayerController.inst, menuData);
    }

    public SkillMenuDataController menuData { get; }
    public RegistData registData { get; }

    /// <summary>Raised when another window may have changed the skills.</summary>
    public GameEvent externalReDisplayEvent { get; } = new();

    SkillTreeRegistData Plan => registData.skillRegistData;

    /// <summary>Fetches all data again. The plan is discarded, or only those parts of it that are no longer possible.</summary>
    public IEnumerator UpdateInfoTask(bool isResetRegistData)
    {
        yield return menuData.Update();
        if (isResetRegistData)
            registData.Init(PlayerController.inst, menuData);
        else
            registData.Update(PlayerController.inst, menuData);
    }

    /// <summary>Whether the state of a skill is only planned, not yet real.</summary>
    public bool IsSimulateLearnInfo(LearnInfo learnInfo) => learnInfo.element.trigger switch
    {
        SkillTrigger.SKILL_BOOST => registData.IsChangeSkillBoost(),
        SkillTrigger.MANUAL_PASSIVE => Plan.IsSimulateLearnInfo(learnInfo) || registData.IsChangePlanning(learnInfo.element.skill_item_no),
        _ => Plan.IsSimulateLearnInfo(learnInfo),
    };

    public bool CheckLevelDownInSimulate(LearnInfo learnInfo) => Plan.CheckLevelDownInSimulate(learnInfo.element, isPreview: false);

    /// <summary>Item that lends the skill; a record without a skill ID if there is none.</summary>
    public ItemLearningSkillInfo GetItemLearnSkillData(SkillItemElement skillItemElement) =>
        menuData.learnSkillDatas.itemLearnSkills.Find(skill => skill.skillitem_no == skillItemElement.skill_item_no);

    public RefreshSkillData? GetRefreshSkillData(SkillItemElement skillItemElement) => menuData.learnSkillDatas.GetRefreshSkillData(skillItemElement.skill_item_no);

    /// <summary>Levels that can be learned next; empty if the highest one is reached.</summary>
    public LevelUpResultInfo[] GetSelectableLevelUpResultInfos(LearnInfo learnInfo, bool isBulk)
    {
        List<SkillItemElement> candidates = learnInfo.isLearn ? GlobalResources.instance.skillItemData.FindNextLevelSkill(learnInfo.element) : [learnInfo.element];
        return [.. candidates.Select(skill => Plan.GetLevelUpResultInfo(skill, isBulk, isPreview: false))];
    }

    public bool RegistSkillLevelUp(LevelUpResultInfo levelUpResultInfo)
    {
        if (levelUpResultInfo.failedResult != LevelUpResultInfo.FailedResult.None)
            return false;
        Plan.RegistSkills(null, levelUpResultInfo);
        return true;
    }

    public LevelDownResultInfo GetLevelDownResultInfo(LearnInfo learnInfo, bool isBulk) => Plan.GetLevelDownResultInfo(learnInfo.element, isBulk, isPreview: false);

    public bool RegistSkillLevelDown(LevelDownResultInfo levelDownResultInfo)
    {
        if (levelDownResultInfo.failedResult != LevelDownResultInfo.FailedResult.None)
            return false;
        Plan.RegistSkills(null, levelDownResultInfo);
        return true;
    }

    /// <summary>
    /// Plans to switch the skill boost, which strengthens skills for a while, on or off. Returns false if it cannot be used again yet.
    /// </summary>
    public bool ChangeSkillBoost(SKILLBOOST_STATE newState, SKILLBOOST_STATE originState)
    {
        if (originState == SKILLBOOST_STATE.COOL_TIME)
            return false;
        registData.skillBoostContents = new(originState, newState);
        return true;
    }

    public void ChangePlanning(SkillItemElement skillItemElement, bool isNewUsing, bool isOriginUsing)
    {
        var list = registData.planningContentsList;
        var change = new PlanningContents(skillItemElement.skill_item_no, isOriginUsing, isNewUsing);
        if (list.FindIndex(other => other.skillItemNo == change.skillItemNo) is >= 0 and var at)
            list[at] = change;
        else
            list.Add(change);
    }

    public sealed record SkillBoostContents(SKILLBOOST_STATE origin, SKILLBOOST_STATE current);

    /// <summary>Planned state of a passive skill that can be switched on and off, and its current state.</summary>
    public sealed record PlanningContents(int skillItemNo, bool origin, bool current)
    {
        public bool isChange => current != origin;
    }

    /// <summary>Kinds of changes that are pending, and their number.</summary>
    public readonly record struct ProcessState(ProcessState.Type type, int count)
    {
        [Flags]
        public enum Type { None = 0, SkillLearn = 1, SkillBoost = 2, UsePlanning = 4 }
    }

    public sealed class RegistData(int jobNo)
    {
        public SkillTreeRegistData skillRegistData { get; } = new(jobNo);
        public SkillBoostContents? skillBoostContents { get; set; }
        public List<PlanningContents> planningContentsList { get; } = [];

        public void Init(PlayerController playerController, SkillMenuDataController dataController)
        {
            skillRegistData.Init(playerController.playerStatus, dataController.bagItems, dataController.garageItems, dataController.learnSkillDatas);
            skillBoostContents = null;
            planningContentsList.Clear();
        }

        /// <summary>Discards planned switches if the server has changed their state meanwhile.</summary>
        public void Update(PlayerController playerController, SkillMenuDataController dataController)
        {
            if (skillBoostContents is { } boost && boost.origin != playerController.skillBoostState)
                skillBoostContents = null;
            planningContentsList.RemoveAll(change => dataController.learnSkillDatas.GetRefreshSkillData(change.skillItemNo)?.IsUsing() != change.origin);
        }

        public bool IsChangeSkillBoost() => skillBoostContents is { } boost && boost.current != boost.origin;
        public bool IsChangePlanning(int skillItemNo) => planningContentsList.Exists(change => change.skillItemNo == skillItemNo && change.isChange);
        public bool IsChangeAnyPlanning() => planningContentsList.Exists(change => change.isChange);

        public ProcessState GetProcessState()
        {
            ProcessState.Type[] kinds =
            [
                IsChangeSkillBoost() ? ProcessState.Type.SkillBoost : default,
                IsChangeAnyPlanning() ? ProcessState.Type.UsePlanning : default,
                skillRegistData.GetRegistInfoCount() > 0 ? ProcessState.Type.SkillLearn : default,
            ];
            return new(kinds.Aggregate((all, kind) => all | kind), kinds.Count(kind => kind != default));
        }
    }
}
