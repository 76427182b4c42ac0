using GELM.Quest;
using static GuideLineElement.ConditionType;

// Checks whether steps of the guide line are done.
public sealed partial class GuidelineManager
{
    /// <summary>The next step of a quest: to accept it, to fulfil it or to report it. Null if no step belongs to the quest.</summary>
    public GuideLineElement? FindStep(int questId) => questId < 1 ? null
        : GlobalResources.instance.guideLineData.FindAllTargetQuest(questId).Find(step => !CheckConditionClear(step));

    /// <summary>The quest that a step asks the player to accept, if the player's level is still too low for it.</summary>
    public static QuestInfo? FindTooEarly(GuideLineElement? step) => step?.conditionType != QuestAccept ? null
        : GameSystem.inst.questData.questInfoList.Find(quest =>
            step.CheckConditionId(quest.element.questId) && PlayerController.inst.playerStatus.level < quest.element.showLvRange.minValue);

    public bool CheckConditionClear(GuideLineElement? step) => step?.conditionType switch
    {
        QuestAccept => CheckQuestAccept(step),
        QuestProgress100 => CheckQuestProgress100(step),
        QuestReport => CheckQuestReport(step),
        AchieveClear => CheckAchieveClear(step),
        _ => true,
    };

    public bool CheckSkip(GuideLineElement? step) => step is not null && (achieveData.CheckAchieveClear(step.skipTriggerId) || IsOutOfSeason(step));

    public bool CheckQuestAccept(GuideLineElement? step) =>
        CheckGuidlineCondition(step, id => questData.CheckQuestClear(id) || questData.CheckQuestAccept(id));

    // A quest whose time is over counts as fulfilled, since nothing more can be done for it.
    public bool CheckQuestProgress100(GuideLineElement? step) => CheckGuidlineCondition(step, id =>
        questData.CheckQuestClear(id) || questData.CheckQuestConditionClear(id) || questData.FindQuestInfo(id) is { isOver: true });

    public bool CheckQuestReport(GuideLineElement? step) => CheckGuidlineCondition(step, questData.CheckQuestClear);
    public bool CheckAchieveClear(GuideLineElement? step) => CheckGuidlineCondition(step, achieveData.CheckAchieveClear);

    // A quest that cannot be accepted now, such as one for Thursdays or a season, is skipped, so that the steps after it need not wait.
    bool IsOutOfSeason(GuideLineElement step) => step.isQuestTarget && SceneManager.serverTimeManager.EmulationTime is var now
        && CheckGuidlineCondition(step, id => GlobalResources.instance.questData.Find(id) is { } quest
            && (!quest.isDuringPeriod(now) || !questData.CheckQuestAccept(id) && !(quest.isDuringPeriodInNoAccept(now) && quest.isDuringWeek(now))));

    /// <summary>Whether a step is done: it has alternative groups of conditions, of which one must be met completely.</summary>
    public static bool CheckGuidlineCondition(GuideLineElement? step, Predicate<int> check) =>
        step is not null && Array.Exists(step.conditionIdList, ids => Array.TrueForAll(ids, check));
}
