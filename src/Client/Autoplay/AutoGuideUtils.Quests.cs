using GELM.Quest;
using Morvik.AutoGuide.ActionNode;
using Morvik.Context.PlayerPrefsService;

namespace Morvik.AutoGuide;

// Whom to hunt for a quest.
public static partial class AutoGuideUtils
{
    /// <summary>The quest that the character follows, or the next one, if it has to grow before it may take it on.</summary>
    public static QuestInfo? FindHuntingQuest() =>
        GameSystem.inst.questData.trackingQuestInfo is { } quest && !IsLeftToThePlayer(quest) ? quest
            : GuidelineManager.FindTooEarly(GameSystem.inst.guideLineManager.processingGuideLine);

    /// <summary>Whom to hunt now, for that quest or only to grow.</summary>
    public static GuidePrey? FindPrey(int fieldNo)
    {
        // It goes for something to drink first, and comes back.
        if (BuyTeaActionNode.FindSeller() is not null)
            return null;
        if (FindHuntingQuest() is { } quest)
            return quest is { acceptStatus: AcceptStatus.Accept, isWaitReport: true } or { isWithheld: true } or { isOver: true } ? null : FindPrey(quest, fieldNo);
        return PlayerController.inst.autoGuideController.IsGrowing ? FindHerd(fieldNo) : null;
    }

    /// <summary>The monsters of a quest that the character dares to fight. Without any it grows by the strongest others.</summary>
    public static GuidePrey? FindPrey(QuestInfo quest, int fieldNo) => FindRuler(quest, fieldNo) is not null ? null
        : GuidePrey.Find(quest, fieldNo, kind => IsBeatable(kind) && !IsRuler(kind)) ?? FindHerd(fieldNo);

    /// <summary>The herd by which the character grows fastest, of those that it dares to fight.</summary>
    public static GuidePrey? FindHerd(int fieldNo) => GuidePrey.FindHerd(fieldNo, IsBeatable, PlayerController.inst.autoGuideController.IsCareful);

    /// <summary>The ruler whom a quest still wants when it wants nobody else. Its signs are for the player to read.</summary>
    public static GuidePrey? FindRuler(QuestInfo quest, int fieldNo) => quest is { acceptStatus: AcceptStatus.Accept, isWaitReport: false }
        && GuidePrey.Find(quest, fieldNo, kind => !IsRuler(kind)) is null ? GuidePrey.Find(quest, fieldNo, IsBeatable) : null;

    /// <summary>Whether a quest wants only monsters that are still too strong for the character.</summary>
    public static bool IsTooStrong(QuestInfo quest) => FindTooStrong(quest) is not null;

    /// <summary>One of these monsters; none as long as the character dares to fight any that the quest wants.</summary>
    public static MonsterElement? FindTooStrong(QuestInfo quest)
    {
        var here = SceneManager.inst.currentField?.field_no ?? 0;
        return !quest.isWaitReport && GuidePrey.Find(quest, here) is { Kinds: [var kind, ..] } && GuidePrey.Find(quest, here, IsBeatable) is null
            ? GlobalResources.instance.monsterData.Find(kind) : null;
    }

    /// <summary>The player chooses whom to take along or to greet. The way to a place is the same for everybody.</summary>
    public static bool IsLeftToThePlayer(QuestInfo quest) =>
        quest is { acceptStatus: AcceptStatus.Accept, isWaitReport: false, element.targetType: QuestElement.TargetType.Achieve }
        && GameSystem.inst.guideLineManager.FindStep(quest.element.questId)?.targetInfo.type != GuideLineElement.TargetType.PortalTrans;

    /// <summary>Whom to take along into a room, and when to begin there, is up to the player.</summary>
    public static bool IsForSeveral(QuestInfo quest) => quest is { isWaitReport: false, element: { isTargetSpDefeat: true, raidJoinCapacity: not 1 } };

    /// <summary>Puts on the screen what is left to the player: first what the last level has brought, and of that what leads to a new place.</summary>
    public static void FollowWhatIsLeft()
    {
        var quests = GameSystem.inst.questData;
        if (quests.trackingQuestInfo is null && FindWhatIsLeft() is { } left)
            quests.SetTrackingQuest(left);
    }

    /// <summary>Who waits for the player while he follows another quest; none for nobody.</summary>
    public static NPCElement? WhoWaitsBeside(QuestInfo followed) => FindWhatIsLeft(followed) is { } left ? FindWhomToMeet(left) : null;

    public static string WaitingText(NPCElement person) =>
        string.Format(StringTable.StillWaits, person.name, GlobalResources.instance.fieldData.Find(person.fieldNo)?.field_jname);

    static QuestInfo? FindWhatIsLeft(QuestInfo? besides = null) => GameSystem.inst.questData.questInfoList.Where(quest => quest != besides && IsLeftToThePlayer(quest))
        .MaxBy(quest => (quest.element.showLvRange.minValue, LeadsToNewPlace(quest)));

    /// <summary>Whether a quest is done where the character has never been.</summary>
    public static bool LeadsToNewPlace(QuestInfo quest)
    {
        var fieldNo = quest.element.defeatFieldNo > 0 ? quest.element.defeatFieldNo : FindWhomToMeet(quest)?.fieldNo ?? 0;
        return fieldNo > 0 && !CharacterConfig.HasBeenTo(fieldNo);
    }

    /// <summary>The person to talk to for such a quest: one who still has to be greeted, or else the one that its step names.</summary>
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
