using Morvik.Context.PlayerPrefsService;
using static TutorialActionElement;

// Tutorial lessons that cannot be shown yet, because another lesson is running, the player is busy, or the player cannot yet do what they
// teach.
public partial class TutorialFlowManager
{
    const double secondsBetweenLooks = 1;

    /// <summary>Seconds until a lesson is shown again after the player has interrupted it.</summary>
    const double secondsUntilReturn = 600;

    readonly List<TutorialActionElement> due = [];

    /// <summary>
    /// Times at which interrupted lessons are shown again. After the second interruption, a lesson is shown again only at the next login.
    /// </summary>
    readonly Dictionary<int, double> comesBackAt = [];

    double looksAt;

    // Starts the next waiting lesson. If the player can apply several of them now, the first one in the table is chosen.
    protected override void OnUpdate()
    {
        if (due.Count == 0 || currentTutorialTask is not null || isUnattended || Clock.Now < Math.Max(restsUntil, looksAt))
            return;
        looksAt = Clock.Now + secondsBetweenLooks;
        due.RemoveAll(lesson => CharacterConfig.TutorialFinish(lesson.id) || IsNeedless(lesson));
        if (due.Where(lesson => HasWork(lesson) && Clock.Now >= comesBackAt.GetValueOrDefault(lesson.id)).MinBy(PlaceInTable) is not { } next)
            return;
        due.Remove(next);
        StartTutorial(next);
    }

    void AddDue(TutorialActionElement lesson)
    {
        if (currentTutorialTask?.actionElement != lesson && !due.Contains(lesson))
            due.Add(lesson);
    }

    void ComeBackLater(TutorialActionElement lesson)
    {
        if (CharacterConfig.TutorialFinish(lesson.id) || !CanWait(lesson))
            return;
        comesBackAt[lesson.id] = comesBackAt.ContainsKey(lesson.id) ? double.PositiveInfinity : Clock.Now + secondsUntilReturn;
        AddDue(lesson);
    }

    /// <summary>Adds lessons that were triggered before the player logged out but were never shown.</summary>
    void RecallDue()
    {
        foreach (var lesson in Tables.tutorialActionData.FindAll(lesson => !CharacterConfig.TutorialFinish(lesson.id) && CanWait(lesson) && HasHappened(lesson.trigger)))
            AddDue(lesson);
    }

    static bool HasHappened(Trigger? trigger) => trigger switch
    {
        QuestAcceptTrigger accepted => GameSystem.inst.questData is var quests && (quests.CheckQuestAccept(accepted.questNo) || quests.CheckQuestClear(accepted.questNo)),
        QuestReportTrigger reported => GameSystem.inst.questData.CheckQuestClear(reported.questNo),
        AchieveClearTrigger cleared => GameSystem.inst.achieveData.CheckAchieveClear(cleared.achieveNo),
        TutorialEndTrigger ended => CharacterConfig.TutorialFinish(ended.tutorialNo),
        _ => false,
    };

    // Lessons about a position on the map or a conversation cannot wait, because they make sense only at that moment.
    static bool CanWait(TutorialActionElement lesson) => lesson.trigger switch
    {
        QuestAcceptTrigger or QuestReportTrigger or AchieveClearTrigger => true,
        TutorialEndTrigger ended => Tables.tutorialActionData.Find(ended.tutorialNo) is { } before && CanWait(before),
        _ => false,
    };

    static int PlaceInTable(TutorialActionElement lesson) => Array.IndexOf(Tables.tutorialActionData.elements, lesson);
}
