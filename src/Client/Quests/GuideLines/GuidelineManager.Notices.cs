using SystemExtension.String;
using static StringTable.TableData;

// Updates the guide line (the game's directions for players) whenever a quest or achievement changes, because this may complete a step.
public sealed partial class GuidelineManager
{
    public bool ExistsProcessingGuideLine(Predicate<GuideLineElement> check) =>
        _groupList.Exists(group => group.processingGuideLine is { } step && check(step));

    public void OnNotify(int conditionId, bool isFlashQueue, Predicate<GuideLineElement> check)
    {
        if (ExistsProcessingGuideLine(step => step.CheckConditionId(conditionId) && check(step)))
            UpdateGuideLine(isFlashQueue);
    }

    public void OnNotifyQuestAccept(int questId) => OnNotify(questId, false, CheckQuestAccept);
    public void OnNotifyQuestAbort(int questId) => OnNotify(questId, true, _ => true);
    public void OnNotifyQuestProgress(int questId) => OnNotify(questId, false, CheckQuestProgress100);
    public void OnNotifyQuestClear(int questId) => OnNotify(questId, false, CheckQuestReport);

    // Called when the tracked quest changes and when the list of quests was reloaded. If no quest is tracked, all chapters restart at their
    // first step, because daily quests may be available again.
    public void OnNotifyTrackingQuestUpdate(int questId) => UpdateGuideLine(isFlash: questId < 1);

    public void onNotifyTrackingQuestChange(int before, int after)
    {
        if (after > 0)
            fetchedQuestId = 0;
        UpdateGuideLine(isFlash: true);
        if (PlayerController.inst is { autoGuideController: { } auto })
            auto.PauseAndRestart(-1);
    }

    public void OnNotifyAchieveClear(int achieveId)
    {
        OnNotify(achieveId, false, CheckAchieveClear);
        // If the player has to talk to several NPCs, the line leads on to the next one.
        if (leadingGuideLine is { conditionType: GuideLineElement.ConditionType.QuestProgress100, targetInfo.type: GuideLineElement.TargetType.Npc } step)
            UpdateGuideLineObject(step);
        foreach (var group in groupList)
        {
            if (group.element.triggerAchieveNo != achieveId)
                continue;
            group.isNew = true;
            UISoundManager.PlaySound(UISoundManager.SoundType.GuildeLine);
            InformTextWindow.ShowText(StringTable.GetStringTable(IntegrateGuideLineDescLabel7, group.element.groupName.ToFlatText(nonBreak: true)));
            UpdateGuideLine(isFlash: false);
        }
        if (ExistsProcessingGuideLine(CheckSkip))
            UpdateGuideLine(isFlash: false);
    }
}
