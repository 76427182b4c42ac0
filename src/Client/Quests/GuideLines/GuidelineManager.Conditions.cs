using GELM.Quest;
using static GuideLineElement.ConditionType;

// Whether a step is done.
public sealed partial class GuidelineManager
{
    /// <summary>What a quest asks for next: to be taken on, to be done, to be told of. None when no step names the quest.</summary>
    public GuideLineElement? FindStep(int questId) => questId < 1 ? null
        : GlobalResources.instance.guideLineData.FindAllTargetQuest(questId).Find(step => !CheckConditionClear(step));

    /// <summary>The quest that a step wants to be taken on, if the player has to grow first.</summary>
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

    // Nothing more can be done for a quest whose time is over.
    public bool CheckQuestProgress100(GuideLineElement? step) => CheckGuidlineCondition(step, id =>
        questData.CheckQuestClear(id) || questData.CheckQuestConditionClear(id) || questData.FindQuestInfo(id) is { isOver: true });

    public bool CheckQuestReport(GuideLineElement? step) => CheckGuidlineCondition(step, questData.CheckQuestClear);
    public bool CheckAchieveClear(GuideLineElement? step) => CheckGuidlineCondition(step, achieveData.CheckAchieveClear);

    // This quest cannot be taken on now, and what comes after it need not wait for next Thursday, or for next year.
    bool IsOutOfSeason(GuideLineElement step) => step.isQuestTarget && SceneManager.serverTimeManager.EmulationTime is var now
        && CheckGuidlineCondition(step, id => GlobalResources.instance.questData.Find(id) is { } quest
            && (!quest.isDuringPeriod(now) || !questData.CheckQuestAccept(id) && !(quest.isDuringPeriodInNoAccept(now) && quest.isDuringWeek(now))));

    /// <summary>Whether all that one of the ways asks for is done.</summary>
    public static bool CheckGuidlineCondition(GuideLineElement? step, Predicate<int> check) =>
        step is not null && Array.Exists(step.conditionIdList, ids => Array.TrueForAll(ids, check));
}
