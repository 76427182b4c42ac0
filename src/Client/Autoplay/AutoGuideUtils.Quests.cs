using GELM.Quest;
using Morvik.AutoGuide.ActionNode;
using Morvik.Context.PlayerPrefsService;

namespace Morvik.AutoGuide;

// Chooses the monsters that auto-play hunts for quests.
public static partial class AutoGuideUtils
{
    /// <summary>
    /// Quest for which auto-play hunts monsters. This is the tracked quest, or else the next quest for which the character first needs a
    /// higher level.
    /// </summary>
    public static QuestInfo? FindHuntingQuest() =>
        GameSystem.inst.questData.trackingQuestInfo is { } quest && !IsLeftToThePlayer(quest) ? quest
            : GuidelineManager.FindTooEarly(GameSystem.inst.guideLineManager.processingGuideLine);

    /// <summary>Monsters to hunt now, either for a quest or only for experience.</summary>
    public static GuidePrey? FindPrey(int fieldNo)
    {
        // If the character needs drinks, it buys them first and hunts afterwards.
        if (BuyTeaActionNode.FindSeller() is not null)
            return null;
        if (FindHuntingQuest() is { } quest)
            return quest is { acceptStatus: AcceptStatus.Accept, isWaitReport: true } or { isWithheld: true } or { isOver: true } ? null : FindPrey(quest, fieldNo);
        return PlayerController.inst.autoGuideController.IsGrowing ? FindHerd(fieldNo) : null;
    }

    /// <summary>
    /// Monsters of a quest that the character can defeat. If there are none, returns the best other monsters for gaining experience.
    /// </summary>
    public static GuidePrey? FindPrey(QuestInfo quest, int fieldNo) => FindRuler(quest, fieldNo) is not null ? null
        : GuidePrey.Find(quest, fieldNo, kind => IsBeatable(kind) && !IsRuler(kind)) ?? FindHerd(fieldNo);

    /// <summary>The group of monsters that gives the most experience, among those that the character can defeat.</summary>
    public static GuidePrey? FindHerd(int fieldNo) => GuidePrey.FindHerd(fieldNo, IsBeatable, PlayerController.inst.autoGuideController.IsCareful);

    /// <summary>
    /// Returns the boss of a quest if it is the only target left; otherwise null. The player has to fight bosses, because auto-play cannot
    /// react to their warning signs.
    /// </summary>
    public static GuidePrey? FindRuler(QuestInfo quest, int fieldNo) => quest is { acceptStatus: AcceptStatus.Accept, isWaitReport: false }
        && GuidePrey.Find(quest, fieldNo, kind => !IsRuler(kind)) is null ? GuidePrey.Find(quest, fieldNo, IsBeatable) : null;

    /// <summary>Whether all remaining monsters of a quest are too strong for the character.</summary>
    public static bool IsTooStrong(QuestInfo quest) => FindTooStrong(quest) is not null;

    /// <summary>Returns a monster of the quest that is too strong; null if the character can defeat any of the quest's monsters.</summary>
    public static MonsterElement? FindTooStrong(QuestInfo quest)
    {
        var here = SceneManager.inst.currentField?.field_no ?? 0;
        return !quest.isWaitReport && GuidePrey.Find(quest, here) is { Kinds: [var kind, ..] } && GuidePrey.Find(quest, here, IsBeatable) is null
            ? GlobalResources.instance.monsterData.Find(kind) : null;
    }

    /// <summary>
    /// Whether a quest requires something that only the player can do, such as talking to an NPC or choosing a pet. Walking somewhere does
    /// not count.
    /// </summary>
    public static bool IsLeftToThePlayer(QuestInfo quest) =>
        quest is { acceptStatus: AcceptStatus.Accept, isWaitReport: false, element.targetType: QuestElement.TargetType.Achieve }
        && GameSystem.inst.guideLineManager.FindStep(quest.element.questId)?.targetInfo.type != GuideLineElement.TargetType.PortalTrans;

    /// <summary>Whether a quest leads into a room for several players. The player decides who comes along and when to start.</summary>
    public static bool IsForSeveral(QuestInfo quest) => quest is { isWaitReport: false, element: { isTargetSpDefeat: true, raidJoinCapacity: not 1 } };

    /// <summary>
    /// Shows on the main screen a quest that only the player can complete. Quests for the highest level come first; among equal levels,
    /// those that lead to a new map.
    /// </summary>
    public static void FollowWhatIsLeft()
    {
        var quests = GameSystem.inst.questData;
        if (quests.trackingQuestInfo is null && FindWhatIsLeft() is { } left)
            quests.SetTrackingQuest(left);
    }

    /// <summary>Returns an NPC to whom the player has to talk for a quest other than the tracked one; null if there is none.</summary>
    public static NPCElement? WhoWaitsBeside(QuestInfo followed) => FindWhatIsLeft(followed) is { } left ? FindWhomToMeet(left) : null;

    public static string WaitingText(NPCElement person) =>
        string.Format(StringTable.StillWaits, person.name, GlobalResources.instance.fieldData.Find(person.fieldNo)?.field_jname);

    static QuestInfo? FindWhatIsLeft(QuestInfo? besides = null) => GameSystem.inst.questData.questInfoList.Where(quest => quest != besides && IsLeftToThePlayer(quest))
        .MaxBy(quest => (quest.element.showLvRange.minValue, LeadsToNewPlace(quest)));

    /// <summary>Whether a quest leads to a map that the character has never visited.</summary>
    public static bool LeadsToNewPlace(QuestInfo quest)
    {
        var fieldNo = quest.element.defeatFieldNo > 0 ? quest.element.defeatFieldNo : FindWhomToMeet(quest)?.fieldNo ?? 0;
        return fieldNo > 0 && !CharacterConfig.HasBeenTo(fieldNo);
    }

    /// <summary>
    /// Returns the NPC to whom the player has to talk for a quest that auto-play cannot complete: an NPC named by one of the quest's
    /// achievements, or else by the quest's step in the guide line (the game's directions for players).
    /// </summary>
    public static NPCElement? FindWhomToMeet(QuestInfo quest)
    {
        var greeting = quest.element.targetAchieves.Where(target => target.isValid).Select(target => Find(target.achieveNo))
            .SelectMany(deed => deed is { kind: AchieveType.MultipleTypesAchieve } ? deed.targets.Select(Find) : [deed])
            .FirstOrDefault(deed => deed is { kind: AchieveType.NpcTalk } && !GameSystem.inst.achieveData.CheckAchieveClear(deed.achive_no));
        return GlobalResources.instance.npcData.Find(greeting?.targets.First() ?? GameSystem.inst.guideLineManager.FindStep(quest.element.questId)?.targetInfo.id ?? 0);

        static AchievementElement? Find(int no) => GlobalResources.instance.achievementData.Find(no);
    }

    static bool IsBeatable(int monsterNo) =>
        PlayerController.inst.autoGuideController is var runner
        && GlobalResources.instance.monsterData.Find(monsterNo)?.level_no <= runner.StrongestLevel
        && !runner.HasLostTo(monsterNo) && !runner.HasLeftFight(monsterNo);

    static bool IsRuler(int monsterNo) => GlobalResources.instance.monsterData.Find(monsterNo) is { isRuler: true };
}
