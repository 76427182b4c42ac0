using static NPCConditionType;

public partial class NPCController
{
    DisplayControl npcDisplayCtrl = null!;

    /// <summary>Whether the NPC exists for this player, and can therefore be talked to.</summary>
    public bool IsForceDisp => npcDisplayCtrl.IsDisplayable;

    /// <summary>Whether the NPC has a new quest for the player, or is waiting for the player to report a completed one.</summary>
    public bool hasQuestNews { get; private set; }

    /// <summary>Checks the conditions for showing the NPC: either those of one type, or with `NON` all of them.</summary>
    public void CheckDisp(NPCConditionType checkType) => npcDisplayCtrl.CheckDisp(checkType);

    public void CheckDispAtLevelAndTime()
    {
        npcDisplayCtrl.CheckDispLevel(PlayerController.inst.playerStatus.level);
        npcDisplayCtrl.CheckDispTime(SceneManager.serverTimeManager.EmulationTime);
        hasQuestNews = NpcElement.npcType == NPCType.Quest && GELM.Quest.META.HasNewsFrom(NpcElement);
    }

    /// <summary>
    /// Decides whether an NPC is shown, by the player's quests, achievements and level, and by the time. NPCs with conditions stay hidden
    /// until these have been checked.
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
