using System.Collections;
using System.Runtime.CompilerServices;
using static TutorialActionElement;

/// <summary>Takes and reports quests with the person who was talked to.</summary>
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
        // The quest window does the rest, and ends it. Without one there is nothing to show: the talk was hurried, or is long over.
        yield return new Until(() => UIManager.MainUIFocused);
        SetStep(BaseStep.EndTutorial);
    }
}
