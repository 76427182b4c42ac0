using System.Collections;
using System.Runtime.CompilerServices;
using static TutorialActionElement;

/// <summary>Lesson that shows how to take on and report quests with the NPC to whom the player is talking.</summary>
public sealed class QuestAcceptTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var kind in (ActionType[])[ActionType.QuestAccept, ActionType.QuestReport])
            TutorialFlowManager.AddLesson(kind, element => new QuestAcceptTutorialTask(element));
    }

    protected override IEnumerator Teach()
    {
        // The quest window continues and ends the lesson. If the main screen returns first, that window was not opened, so the lesson ends
        // here.
        yield return new Until(() => UIManager.MainUIFocused);
        SetStep(BaseStep.EndTutorial);
    }
}
