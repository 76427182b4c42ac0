using Morvik.Context.PlayerPrefsService;
using static TutorialActionElement;

// Queue of tutorial lessons that have to wait, and the pauses between lessons.
public partial class TutorialFlowManager
{
    /// <summary>
    /// Character level from which the pause between two lessons is longer, because experienced players need fewer lessons.
    /// </summary>
    const int firstLevelOfRest = 4;

    /// <summary>
    /// Seconds between two lessons: for characters below <see cref="firstLevelOfRest"/>, and for all others. There is no pause between
    /// lessons that belong together, or before lessons about the current map.
    /// </summary>
    const double shortPause = 30, pause = 180;

    /// <summary>Minimum number of seconds until the next lesson after the player has interrupted one.</summary>
    const double peace = 90;

    /// <summary>Seconds until a lesson is shown again after the player has interrupted it.</summary>
    const double secondsUntilReturn = 600;

    const double secondsBetweenLooks = 1;

    readonly List<TutorialActionElement> due = [];

    /// <summary>
    /// Times at which interrupted lessons are shown again. After the second interruption, a lesson is shown again only at the next login.
    /// </summary>
    readonly Dictionary<int, double> comesBackAt = [];

    double restsUntil;
    double looksAt;

    static double Pause => PlayerController.inst?.playerStatus.level >= firstLevelOfRest ? pause : shortPause;

    // Starts the next waiting lesson. If the player can apply several of them now, the first one in the table is chosen.
    protected override void OnUpdate()
    {
        if (due.Count == 0 || Clock.Now < Math.Max(restsUntil, looksAt))
            return;
        looksAt = Clock.Now + secondsBetweenLooks;
        due.RemoveAll(IsSkipped);
        if (due.Where(lesson => !HasToWait(lesson) && Clock.Now >= comesBackAt.GetValueOrDefault(lesson.id)).MinBy(PlaceInTable) is not { } next)
            return;
        due.Remove(next);
        StartTutorial(next);
    }

    static int PlaceInTable(TutorialActionElement lesson) => Array.IndexOf(Tables.tutorialActionData.elements, lesson);

    // What is said in a conversation makes no sense later, so it comes with the next conversation instead.
    void AddDue(TutorialActionElement lesson)
    {
        if (lesson.trigger is not NpcTalkTrigger && currentTutorialTask?.actionElement != lesson && !due.Contains(lesson))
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
}
