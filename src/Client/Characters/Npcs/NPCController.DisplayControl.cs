using static NPCConditionType;

public partial class NPCController
{
    DisplayControl npcDisplayCtrl = null!;

    /// <summary>Whether the person exists for this player, and so can be talked to.</summary>
    public bool IsForceDisp => npcDisplayCtrl.IsDisplayable;

    /// <summary>Whether the person has a new quest for the player, or waits for the report of a finished one.</summary>
    public bool hasQuestNews { get; private set; }

    /// <summary>Checks whether the person may be there: only the conditions of one kind, or all of them for `NON`.</summary>
    public void CheckDisp(NPCConditionType checkType) => npcDisplayCtrl.CheckDisp(checkType);

    public void CheckDispAtLevelAndTime()
    {
        npcDisplayCtrl.CheckDispLevel(PlayerController.inst.playerStatus.level);
        npcDisplayCtrl.CheckDispTime(SceneManager.serverTimeManager.EmulationTime);
        hasQuestNews = NpcElement.npcType == NPCType.Quest && GELM.Quest.META.HasNewsFrom(NpcElement);
    }

    /// <summary>
    /// Decides whether a person is there, by the player's quests, deeds and level and by the time. Until that has been checked, people with
    /// conditions stay hidden.
    /// </summary>
    public sealed class DisplayControl(NPCElement npcElement)
    {
        bool isClearedHideQuest = npcElement.hideCondition != NON;
        bool isClearedShowQuest = npcElement.showCondition == NON;
        bool isDisplayableLevel = npcElement is { showLevel: < 1, hideLevel: < 1 };
        bool isDisplayableTime = !npcElement.activeSchedule.isValid;

        public bool IsDisplayableQuest => !isClearedHideQuest && isClearedShowQuest;
        public bool IsDisplayable => IsDisplayableQuest && isDisplayableLevel && isDisplayableTime;

        public void CheckDisp(NPCConditionType checkType)
        {
            if (IsAsked(npcElement.hideCondition, checkType))
                isClearedHideQuest = CheckCondition(npcElement.hideCondition, npcElement.hideConditionId);
            if (IsAsked(npcElement.showCondition, checkType))
                isClearedShowQuest = CheckCondition(npcElement.showCondition, npcElement.showConditionId);
        }

        public void CheckDispLevel(int level) => isDisplayableLevel = npcElement.IsForLevel(level);

        public void CheckDispTime(DateTime serverTime) => isDisplayableTime = npcElement.CheckDispTime(serverTime);

        static bool IsAsked(NPCConditionType kind, NPCConditionType checkType) => kind != NON && (checkType == NON || checkType == kind);

        static bool CheckCondition(NPCConditionType condition, int conditionId) => condition switch
        {
            QUEST_ACCEPT => GameSystem.inst.questData.CheckQuestAccept(conditionId),
            QUEST_PROGRESS_HUNDRED => GameSystem.inst.questData.GetQuestProgress(conditionId) >= 1,
            QUEST_CLEAR => GameSystem.inst.questData.CheckQuestClear(conditionId),
            ACHIEVE_ACCEPT => GameSystem.inst.achieveData.CheckAchieveClear(conditionId),
            _ => false,
        };
    }
}
