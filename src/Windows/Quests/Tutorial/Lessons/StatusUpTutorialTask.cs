using System.Collections;
using System.Runtime.CompilerServices;
using static TutorialActionElement;

/// <summary>Lesson that shows how to spend points on the character's stats.</summary>
public sealed class StatusUpTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    public enum Step
    {
        SelectStatusUpButton = 3,
        ToClose = BaseStep.ToClose,
        EndTutorial = BaseStep.EndTutorial,
    }

    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.StatusUp, element => new StatusUpTutorialTask(element),
        hasWork: () => PlayerController.inst?.playerStatus.statusPoint > 0);

    protected override IEnumerator Teach() => LeadToMenu(MainMenuExec.UIManagerKind.STATUS);
}
