using System.Collections;

/// <summary>Leads new players through their first lessons. There are no lessons yet.</summary>
public sealed class TutorialFlowManager : Component
{
    public static TutorialFlowManager Create(SceneObject? owner) => (owner ?? new(nameof(TutorialFlowManager))).Add<TutorialFlowManager>();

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
