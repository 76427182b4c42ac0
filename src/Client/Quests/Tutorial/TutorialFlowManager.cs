using System.Runtime.CompilerServices;
using Morvik.Context.PlayerPrefsService;
using static TutorialActionElement;

/// <summary>Leads new players through their first lessons, one at a time.</summary>
public sealed partial class TutorialFlowManager : Component
{
    static readonly Dictionary<ActionType, (Func<TutorialActionElement, TutorialTaskAbstract> create, Func<bool>? hasWork)> lessons = [];

    /// <summary>Newcomers need much at once. From this level on they play for some minutes between two lessons.</summary>
    const int firstLevelOfRest = 4;

    /// <summary>For so many seconds after a lesson there is no other, unless it belongs to it or to where the player is.</summary>
    const double shortPause = 30, pause = 180;

    /// <summary>For so many seconds at least after leaving a lesson there is no other.</summary>
    const double peace = 90;

    double restsUntil;

    public static TutorialFlowManager Create(SceneObject? owner) => (owner ?? new(nameof(TutorialFlowManager))).Add<TutorialFlowManager>();

    /// <summary>Says which class teaches something. Called from a module initializer beside it.</summary>
    /// <param name="hasWork">Whether the player could do now what it shows, if that is not always so.</param>
    public static void AddLesson(ActionType kind, Func<TutorialActionElement, TutorialTaskAbstract> create, Func<bool>? hasWork = null) =>
        lessons.Add(kind, (create, hasWork));

    public TutorialTaskAbstract? currentTutorialTask { get; private set; }

    public ActionType currentActionType => currentTutorialTask?.actionType ?? ActionType.None;

    /// <summary>The running lesson, if it is of that kind.</summary>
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

    /// <summary>Begins a lesson, after the one that runs, unless the player does not need it.</summary>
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
        // Walking on has already ended it.
        if (currentTutorialTask is not null)
            StartTask(currentTutorialTask.Run());
    }

    /// <summary>Shows what the player needs now, in case he was away when it was due.</summary>
    public void TeachNow(ActionType kind)
    {
        if (Tables.tutorialActionData.Find(lesson => lesson.actionType == kind && !CharacterConfig.TutorialFinish(lesson.id)) is not { } lesson)
            return;
        isUnattended = false;
        restsUntil = 0;
        StartTutorial(lesson);
    }

    /// <summary>The lesson is over. One that belongs to it follows at once, what else is due comes later.</summary>
    public void EndTutorial()
    {
        if (currentTutorialTask is not { } ended)
            return;
        Forget();
        NotifyTutorialEnd(ended.actionElement.id);
        // Words alone take hardly any time.
        if (currentTutorialTask is null)
            restsUntil = Clock.Now + (ended is WordingsTalkTextTutorialTask ? shortPause : Pause);
        ComeBackLater(ended.actionElement);
    }

    /// <summary>Leaves the lesson where it is. It comes back later, and so does what else is due.</summary>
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

    /// <summary>The player has learned it, whatever follows.</summary>
    public void MarkFinishedTutorial()
    {
        if (currentTutorialTask is { actionElement.id: var lesson } && !CharacterConfig.TutorialFinish(lesson))
            Remember(lesson);
    }

    /// <summary>The player does what lessons of a kind show, with or without them, and needs no other one.</summary>
    public void MarkLearned(ActionType kind)
    {
        foreach (var lesson in Tables.tutorialActionData.FindAll(lesson => lesson.actionType == kind && !CharacterConfig.TutorialFinish(lesson.id)))
            Remember(lesson.id);
    }

    /// <summary>The player has found out alone what a text would have told him.</summary>
    public void MarkKnown(StringTable.TableData text)
    {
        foreach (var lesson in Tables.tutorialActionData.FindAll(lesson => lesson.action is WordingsTalkAction words && words.key == $"{text}"))
        {
            if (!CharacterConfig.TutorialFinish(lesson.id))
                Remember(lesson.id);
        }
    }

    /// <summary>Whether the player has achieved what makes a lesson needless.</summary>
    public static bool CheckSkip(TutorialActionElement element) =>
        Array.Exists(element.skipAchieveNos, group => Array.TrueForAll(group, GameSystem.inst.achieveData.CheckAchieveClear));

    static double Pause => PlayerController.inst?.playerStatus.level >= firstLevelOfRest ? pause : shortPause;

    // Words that only lead to a lesson go with it.
    static bool IsNeedless(TutorialActionElement element) => CheckSkip(element) || IsElsewhere(element)
        || LessonBehind(element) is { } next && (CharacterConfig.TutorialFinish(next.id) || IsNeedless(next));

    static bool HasWork(TutorialActionElement element) =>
        (!lessons.TryGetValue(element.actionType, out var lesson) || lesson.hasWork?.Invoke() != false) && (LessonBehind(element) is not { } next || HasWork(next));

    static TutorialActionElement? LessonBehind(TutorialActionElement words) => words.actionType != ActionType.WordingsTalk ? null
        : Tables.tutorialActionData.Find(next => next.trigger is TutorialEndTrigger end && end.tutorialNo == words.id);

    /// <summary>Stops the lesson, and lets the player go.</summary>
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
