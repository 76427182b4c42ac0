using System.Collections;

/// <summary>Leads new players through their first lessons. There are no lessons yet.</summary>
public sealed class TutorialFlowManager : Component
{
    public static TutorialFlowManager Create(SceneObject? owner) => (owner ?? new(nameof(TutorialFlowManager))).Add<TutorialFlowManager>();

    /// <summary>The lesson that runs; none while there are no lessons.</summary>
    public TutorialTaskAbstract? currentTutorialTask { get; set; }

    /// <summary>The running lesson, if it is of that kind.</summary>
    public T? CurrentTutorialTask<T>() where T : TutorialTaskAbstract => currentTutorialTask as T;

    public void Reset() => StopAllTasks();

    /// <summary>Goes on with the lesson that a login interrupted.</summary>
    public void RestoreTutorial()
    {
    }

    public TaskHandle NotifyFieldIn(int fieldNo) => StartTask(NoLesson());
    public TaskHandle NotifyNpcTalk(NPCElement npcElement) => StartTask(NoLesson());

    public IEnumerator FirstLoginMessage() => NoLesson();

    static IEnumerator NoLesson()
    {
        yield break;
    }
}
