using GELM.Quest;
using static GuideLineElement.ConditionType;

// Checks which steps of the guide line (the game's directions for players) are complete.
public sealed partial class GuidelineManager
{
    /// <summary>
    /// Returns the next step of a quest: accepting it, fulfilling it or reporting it. Null if the guide line has no step for the quest.
    /// </summary>
    public GuideLineElement? FindStep(int questId) => questId < 1 ? null
        : GlobalResources.instance.guideLineData.FindAllTargetQuest(questId).Find(step => !CheckConditionClear(step));

    /// <summary>
    /// Returns the quest that a step asks the player to accept, if the player's level is still too low for it; otherwise null.
    /// </summary>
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

    // If the time for a quest is up, this step counts as complete, because the player can no longer make progress.
    public bool CheckQuestProgress100(GuideLineElement? step) => CheckGuidlineCondition(step, id =>
        questData.CheckQuestClear(id) || questData.CheckQuestConditionClear(id) || questData.FindQuestInfo(id) is { isOver: true });

    public bool CheckQuestReport(GuideLineElement? step) => CheckGuidlineCondition(step, questData.CheckQuestClear);
    public bool CheckAchieveClear(GuideLineElement? step) => CheckGuidlineCondition(step, achieveData.CheckAchieveClear);

    // Skip quests that cannot be accepted today, such as those for one day of the week or for a season. Otherwise they would block all
    // later steps. Quests that can be repeated at once would do so as well, because they never stay complete.
    bool IsOutOfSeason(GuideLineElement step) => step.isQuestTarget && SceneManager.serverTimeManager.EmulationTime is var now
        && CheckGuidlineCondition(step, id => GlobalResources.instance.questData.Find(id) is { } quest
            && (!quest.isDuringPeriod(now) || !questData.CheckQuestAccept(id)
                && (quest.repeatType == QuestElement.RepeatType.Repeat || !(quest.isDuringPeriodInNoAccept(now) && quest.isDuringWeek(now)))));

    /// <summary>Whether a step is complete. It has one or more groups of conditions; all conditions of any one group must be met.</summary>
    public static bool CheckGuidlineCondition(GuideLineElement? step, Predicate<int> check) =>
        step is not null && Array.Exists(step.conditionIdList, ids => Array.TrueForAll(ids, check));
}
