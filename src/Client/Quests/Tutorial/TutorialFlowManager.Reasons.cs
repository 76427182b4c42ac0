using Morvik.Context.PlayerPrefsService;
using static TutorialActionElement;

// Reasons for which a tutorial lesson does not start although its trigger has occurred.
public partial class TutorialFlowManager
{
    /// <summary>Whether the player does not need a lesson, or cannot use it here.</summary>
    static bool IsSkipped(TutorialActionElement lesson) =>
        IsSwitchedOff(lesson)
        || CharacterConfig.TutorialFinish(lesson.id)
        || CheckSkip(lesson)
        || IsElsewhere(lesson)
        // A text that only introduces another lesson is unnecessary without that lesson.
        || IntroducedBy(lesson) is { } next && IsSkipped(next)
        || !HasWork(lesson) && !CanWait(lesson);

    /// <summary>Whether a lesson that the player needs has to wait in the queue.</summary>
    bool HasToWait(TutorialActionElement lesson) =>
        currentTutorialTask is not null
        || isUnattended
        || !HasWork(lesson)
        || Clock.Now < restsUntil && CanWait(lesson);

    static bool IsSwitchedOff(TutorialActionElement lesson) =>
        Tables.constData.DisableTutorialFlow((int)lesson.actionType) || !lessons.ContainsKey(lesson.actionType);

    /// <summary>Whether the player's achievements make a lesson unnecessary.</summary>
    public static bool CheckSkip(TutorialActionElement element) =>
        Array.Exists(element.skipAchieveNos, group => Array.TrueForAll(group, GameSystem.inst.achieveData.CheckAchieveClear));

    // Whether the player can apply the lesson now, for example because there are points to spend.
    static bool HasWork(TutorialActionElement lesson) => lessons[lesson.actionType].hasWork() && (IntroducedBy(lesson) is not { } next || HasWork(next));

    static TutorialActionElement? IntroducedBy(TutorialActionElement text) => text.actionType != ActionType.WordingsTalk ? null
        : Tables.tutorialActionData.Find(next => next.trigger is TutorialEndTrigger end && end.tutorialNo == text.id);

    // Lessons about a position on the map or a conversation cannot wait, because they make sense only at that moment. If they are skipped,
    // they come with the next visit or conversation.
    static bool CanWait(TutorialActionElement lesson) => lesson.trigger switch
    {
        QuestAcceptTrigger or QuestReportTrigger or AchieveClearTrigger => true,
        TutorialEndTrigger ended => Tables.tutorialActionData.Find(ended.tutorialNo) is { } before && CanWait(before),
        _ => false,
    };
}
