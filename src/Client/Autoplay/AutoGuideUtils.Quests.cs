using GELM.Quest;
using Morvik.AutoGuide.ActionNode;
using Morvik.Context.PlayerPrefsService;

namespace Morvik.AutoGuide;

// Monsters that auto-play hunts for quests.
public static partial class AutoGuideUtils
{
    /// <summary>Quest for which auto-play hunts: the followed one, or the next one if the character needs a higher level for it.</summary>
    public static QuestInfo? FindHuntingQuest() =>
        GameSystem.inst.questData.trackingQuestInfo is { } quest && !IsLeftToThePlayer(quest) ? quest
            : GuidelineManager.FindTooEarly(GameSystem.inst.guideLineManager.processingGuideLine);

    /// <summary>Monsters to hunt now, for a quest or only for experience.</summary>
    public static GuidePrey? FindPrey(int fieldNo)
    {
        // Buying drinks comes first, and the hunt afterwards.
        if (BuyTeaActionNode.FindSeller() is not null)
            return null;
        if (FindHuntingQuest() is { } quest)
            return quest is { acceptStatus: AcceptStatus.Accept, isWaitReport: true } or { isWithheld: true } or { isOver: true } ? null : FindPrey(quest, fieldNo);
        return PlayerController.inst.autoGuideController.IsGrowing ? FindHerd(fieldNo) : null;
    }

    /// <summary>Monsters of a quest that the character can beat. If there are none, it gains experience by the strongest others.</summary>
    public static GuidePrey? FindPrey(QuestInfo quest, int fieldNo) => FindRuler(quest, fieldNo) is not null ? null
        : GuidePrey.Find(quest, fieldNo, kind => IsBeatable(kind) && !IsRuler(kind)) ?? FindHerd(fieldNo);

    /// <summary>Herd that gives the most experience, among those that the character can beat.</summary>
    public static GuidePrey? FindHerd(int fieldNo) => GuidePrey.FindHerd(fieldNo, IsBeatable, PlayerController.inst.autoGuideController.IsCareful);

    /// <summary>
    /// Boss that is the only remaining target of a quest; null if there are others. The player fights bosses by hand, because their signs
    /// have to be read.
    /// </summary>
    public static GuidePrey? FindRuler(QuestInfo quest, int fieldNo) => quest is { acceptStatus: AcceptStatus.Accept, isWaitReport: false }
        && GuidePrey.Find(quest, fieldNo, kind => !IsRuler(kind)) is null ? GuidePrey.Find(quest, fieldNo, IsBeatable) : null;

    /// <summary>Whether all remaining monsters of a quest are still too strong for the character.</summary>
    public static bool IsTooStrong(QuestInfo quest) => FindTooStrong(quest) is not null;

    /// <summary>Monster of a quest that is too strong; null if the character can beat any of the quest's monsters.</summary>
    public static MonsterElement? FindTooStrong(QuestInfo quest)
    {
        var here = SceneManager.inst.currentField?.field_no ?? 0;
        return !quest.isWaitReport && GuidePrey.Find(quest, here) is { Kinds: [var kind, ..] } && GuidePrey.Find(quest, here, IsBeatable) is null
            ? GlobalResources.instance.monsterData.Find(kind) : null;
    }

    /// <summary>
    /// Whether only the player can do a quest, such as greeting somebody or choosing a companion. Walking to a place is not among these.
    /// </summary>
    public static bool IsLeftToThePlayer(QuestInfo quest) =>
        quest is { acceptStatus: AcceptStatus.Accept, isWaitReport: false, element.targetType: QuestElement.TargetType.Achieve }
        && GameSystem.inst.guideLineManager.FindStep(quest.element.questId)?.targetInfo.type != GuideLineElement.TargetType.PortalTrans;

    /// <summary>Whether a quest leads into a room for several players. The player decides whom to take along and when to begin.</summary>
    public static bool IsForSeveral(QuestInfo quest) => quest is { isWaitReport: false, element: { isTargetSpDefeat: true, raidJoinCapacity: not 1 } };

    /// <summary>
    /// Shows a quest on the screen that is left to the player. Quests of the latest level come first, and among them those that lead to a
    /// new place.
    /// </summary>
    public static void FollowWhatIsLeft()
    {
        var quests = GameSystem.inst.questData;
        if (quests.trackingQuestInfo is null && FindWhatIsLeft() is { } left)
            quests.SetTrackingQuest(left);
    }

    /// <summary>Person who waits for the player while the player follows another quest; null if nobody does.</summary>
    public static NPCElement? WhoWaitsBeside(QuestInfo followed) => FindWhatIsLeft(followed) is { } left ? FindWhomToMeet(left) : null;

    public static string WaitingText(NPCElement person) =>
        string.Format(StringTable.StillWaits, person.name, GlobalResources.instance.fieldData.Find(person.fieldNo)?.field_jname);

    static QuestInfo? FindWhatIsLeft(QuestInfo? besides = null) => GameSystem.inst.questData.questInfoList.Where(quest => quest != besides && IsLeftToThePlayer(quest))
        .MaxBy(quest => (quest.element.showLvRange.minValue, LeadsToNewPlace(quest)));

    /// <summary>Whether a quest leads to a field in which the character has never been.</summary>
    public static bool LeadsToNewPlace(QuestInfo quest)
    {
        var fieldNo = quest.element.defeatFieldNo > 0 ? quest.element.defeatFieldNo : FindWhomToMeet(quest)?.fieldNo ?? 0;
        return fieldNo > 0 && !CharacterConfig.HasBeenTo(fieldNo);
    }

    /// <summary>
    /// Person to talk to for a quest that only the player can do: somebody who still has to be greeted, or else the person in the current
    /// step.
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
