using Morvik.Context.PlayerPrefsService;
using static TutorialActionElement;

// Lessons that have to wait: for their turn, for the player, or until there is something to do.
public partial class TutorialFlowManager
{
    const double secondsBetweenLooks = 1;

    /// <summary>Who has left a lesson is not asked again for so long.</summary>
    const double secondsUntilReturn = 600;

    readonly List<TutorialActionElement> due = [];

    /// <summary>When a lesson that the player has left may come back; after the second time only with the next login.</summary>
    readonly Dictionary<int, double> comesBackAt = [];

    double looksAt;

    // Of all that there is something to do for, what stands highest in the table comes first.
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

    /// <summary>Finds what the player was not taught when he was here last.</summary>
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

    // Whoever has just arrived somewhere, or talks to somebody, needs it there and then.
    static bool CanWait(TutorialActionElement lesson) => lesson.trigger switch
    {
        QuestAcceptTrigger or QuestReportTrigger or AchieveClearTrigger => true,
        TutorialEndTrigger ended => Tables.tutorialActionData.Find(ended.tutorialNo) is { } before && CanWait(before),
        _ => false,
    };

    static int PlaceInTable(TutorialActionElement lesson) => Array.IndexOf(Tables.tutorialActionData.elements, lesson);
}
