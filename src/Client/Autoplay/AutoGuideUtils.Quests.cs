using GELM.Quest;

namespace Morvik.AutoGuide;

// Whom to hunt for a quest.
public static partial class AutoGuideUtils
{
    /// <summary>The quest that the character follows, or the next one, if it has to grow before it may take it on.</summary>
    public static QuestInfo? FindHuntingQuest() =>
        GameSystem.inst.questData.trackingQuestInfo ?? GuidelineManager.FindTooEarly(GameSystem.inst.guideLineManager.processingGuideLine);

    /// <summary>The monsters of a quest that the character dares to fight. Without any it grows by the strongest others.</summary>
    public static GuidePrey? FindPrey(QuestInfo quest, int fieldNo) => GuidePrey.Find(quest, fieldNo, IsBeatable) ?? GuidePrey.Strongest(fieldNo, IsBeatable);

    static bool IsBeatable(int monsterNo) => GlobalResources.instance.monsterData.Find(monsterNo)?.level_no <= PlayerController.inst.autoGuideController.StrongestLevel;
}
