using System.Runtime.CompilerServices;
using Morvik.Context.PlayerPrefsService;
using static TutorialActionElement;

/// <summary>
/// Manages the tutorial lessons. Only one lesson runs at a time. When its trigger occurs, a lesson is skipped (<see cref="IsSkipped"/>), waits
/// in a queue (<see cref="HasToWait"/>) or starts. On the main screen, it then stops the character as soon as the player is free, and is
/// postponed if something more urgent happens (<see cref="PlayerAttention"/>).
/// </summary>
public sealed partial class TutorialFlowManager : Component
{
    static readonly Dictionary<ActionType, (Func<TutorialActionElement, TutorialTaskAbstract> create, Func<bool> hasWork)> lessons = [];

    public static TutorialFlowManager Create(SceneObject? owner) => (owner ?? new(nameof(TutorialFlowManager))).Add<TutorialFlowManager>();

    /// <summary>Registers the class for a type of lesson. Called from a module initializer next to that class.</summary>
    /// <param name="hasWork">Returns whether the player can apply the lesson now; null if this is always possible.</param>
    public static void AddLesson(ActionType kind, Func<TutorialActionElement, TutorialTaskAbstract> create, Func<bool>? hasWork = null) =>
        lessons.Add(kind, (create, hasWork ?? (() => true)));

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

    /// <summary>Starts a lesson, or queues it if it has to wait. Lessons that the player does not need are skipped.</summary>
    public void StartTutorial(TutorialActionElement element)
    {
        if (IsSkipped(element))
            return;
        // What is said in a conversation cannot wait, so a lesson that the player has not seen yet waits instead.
        if (element.trigger is NpcTalkTrigger && !isHeld && currentTutorialTask is { actionElement: var unseen })
        {
            Break();
            AddDue(unseen);
        }
        if (HasToWait(element))
        {
            AddDue(element);
            return;
        }
        var lesson = lessons[element.actionType].create(element);
        currentTutorialTask = lesson;
        CharacterConfig.currentTutorial = element.id;
        StartWaitTutorialFinish(lesson);
        // Run the lesson only if it was not interrupted immediately, because the player was still walking.
        if (currentTutorialTask == lesson)
            StartTask(lesson.Run());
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
