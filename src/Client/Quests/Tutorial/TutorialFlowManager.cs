using System.Runtime.CompilerServices;
using Morvik.Context.PlayerPrefsService;
using static TutorialActionElement;

/// <summary>Manages the tutorial lessons. Only one lesson runs at a time.</summary>
public sealed partial class TutorialFlowManager : Component
{
    static readonly Dictionary<ActionType, (Func<TutorialActionElement, TutorialTaskAbstract> create, Func<bool>? hasWork)> lessons = [];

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

    double restsUntil;

    public static TutorialFlowManager Create(SceneObject? owner) => (owner ?? new(nameof(TutorialFlowManager))).Add<TutorialFlowManager>();

    /// <summary>Registers the class for a type of lesson. Called from a module initializer next to that class.</summary>
    /// <param name="hasWork">Returns whether the player can apply the lesson now; null if this is always possible.</param>
    public static void AddLesson(ActionType kind, Func<TutorialActionElement, TutorialTaskAbstract> create, Func<bool>? hasWork = null) =>
        lessons.Add(kind, (create, hasWork));

    public TutorialTaskAbstract? currentTutorialTask { get; private set; }

    public ActionType currentActionType => currentTutorialTask?.actionType ?? ActionType.None;

    /// <summary>Returns the running lesson if it has the type <typeparamref name="T"/>; otherwise null.</summary>
    public T? CurrentTutorialTask<T>() where T : TutorialTaskAbstract => currentTutorialTask as T;

    static GlobalResources Tables => GlobalResources.instance;

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() =>
    {
        GameSystem.inst.tutorialFlowManager.Reset();
        UIManager.inst.mainUI?.DestroyGuideFocus();
    });

    protected override void OnCreate()
    {
        var game = GameSystem.inst;
        game.questData.onQuestAccept.Add(NotifyQuestAccept);
        game.questData.onQuestReport.Add(NotifyQuestReport);
        game.achieveData.onAddNewClearAchieve.Add(NotifyAchieveClear);
    }

    /// <summary>Starts a lesson, or queues it if another one is running. Lessons that the player does not need are skipped.</summary>
    public void StartTutorial(TutorialActionElement element)
    {
        if (Tables.constData.DisableTutorialFlow((int)element.actionType) || CharacterConfig.TutorialFinish(element.id)
            || IsNeedless(element) || !lessons.TryGetValue(element.actionType, out var lesson))
            return;
        isUnattended &= PlayerController.isAutoPlaying;
        var hasWork = HasWork(element);
        if (!hasWork && !CanWait(element))
            return;
        if (!hasWork || isUnattended || currentTutorialTask is not null || Clock.Now < restsUntil && CanWait(element))
        {
            AddDue(element);
            return;
        }
        currentTutorialTask = lesson.create(element);
        CharacterConfig.currentTutorial = element.id;
        StartWaitTutorialFinish();
        // Run the lesson only if it was not interrupted immediately, because the player was still walking.
        if (currentTutorialTask is not null)
            StartTask(currentTutorialTask.Run());
    }

    /// <summary>Shows a lesson immediately because the player needs it now, even if it was interrupted earlier.</summary>
    public void TeachNow(ActionType kind)
    {
        if (Tables.tutorialActionData.Find(lesson => lesson.actionType == kind && !CharacterConfig.TutorialFinish(lesson.id)) is not { } lesson)
            return;
        isUnattended = false;
        restsUntil = 0;
        StartTutorial(lesson);
    }

    /// <summary>
    /// Ends the running lesson. If another lesson belongs to it, that one follows immediately; all others wait for a pause.
    /// </summary>
    public void EndTutorial()
    {
        if (currentTutorialTask is not { } ended)
            return;
        Forget();
        NotifyTutorialEnd(ended.actionElement.id);
        // Lessons that only show a text take little time, so the pause after them is shorter.
        if (currentTutorialTask is null)
            restsUntil = Clock.Now + (ended is WordingsTalkTextTutorialTask ? shortPause : Pause);
        ComeBackLater(ended.actionElement);
    }

    /// <summary>Interrupts the running lesson. It is shown again later.</summary>
    public void AbortTutorial()
    {
        if (currentTutorialTask is not { } left)
            return;
        Break();
        restsUntil = Clock.Now + Math.Max(Pause, peace);
        ComeBackLater(left.actionElement);
    }

    public void Reset()
    {
        if (currentTutorialTask is not null)
            Break();
        due.Clear();
        comesBackAt.Clear();
        StopAllTasks();
        restsUntil = 0;
        isUnattended = false;
    }

    /// <summary>Marks the running lesson as learned, even if the player does not complete its last steps.</summary>
    public void MarkFinishedTutorial()
    {
        if (currentTutorialTask is { actionElement.id: var lesson } && !CharacterConfig.TutorialFinish(lesson))
            Remember(lesson);
    }

    /// <summary>Marks all lessons of one type as learned, because the player has already done what they teach.</summary>
    public void MarkLearned(ActionType kind)
    {
        foreach (var lesson in Tables.tutorialActionData.FindAll(lesson => lesson.actionType == kind && !CharacterConfig.TutorialFinish(lesson.id)))
            Remember(lesson.id);
    }

    /// <summary>Marks a text as known, because the player has already found out what it explains.</summary>
    public void MarkKnown(StringTable.TableData text)
    {
        foreach (var lesson in Tables.tutorialActionData.FindAll(lesson => lesson.action is WordingsTalkAction words && words.key == $"{text}"))
        {
            if (!CharacterConfig.TutorialFinish(lesson.id))
                Remember(lesson.id);
        }
    }

    /// <summary>Whether the player's achievements make a lesson unnecessary.</summary>
    public static bool CheckSkip(TutorialActionElement element) =>
        Array.Exists(element.skipAchieveNos, group => Array.TrueForAll(group, GameSystem.inst.achieveData.CheckAchieveClear));

    static double Pause => PlayerController.inst?.playerStatus.level >= firstLevelOfRest ? pause : shortPause;

    // A text that only introduces another lesson is unnecessary if the player does not need that lesson.
    static bool IsNeedless(TutorialActionElement element) => CheckSkip(element) || IsElsewhere(element)
        || LessonBehind(element) is { } next && (CharacterConfig.TutorialFinish(next.id) || IsNeedless(next));

    static bool HasWork(TutorialActionElement element) =>
        (!lessons.TryGetValue(element.actionType, out var lesson) || lesson.hasWork?.Invoke() != false) && (LessonBehind(element) is not { } next || HasWork(next));

    static TutorialActionElement? LessonBehind(TutorialActionElement words) => words.actionType != ActionType.WordingsTalk ? null
        : Tables.tutorialActionData.Find(next => next.trigger is TutorialEndTrigger end && end.tutorialNo == words.id);

    /// <summary>Stops the running lesson and lets the player control the character again.</summary>
    void Break()
    {
        Forget();
        StopWaitTutorialFinish();
    }

    void Forget()
    {
        currentTutorialTask = null;
        CharacterConfig.currentTutorial = 0;
    }
}
