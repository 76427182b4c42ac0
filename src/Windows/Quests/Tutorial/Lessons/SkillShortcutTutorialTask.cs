using System.Collections;
using System.Runtime.CompilerServices;
using static TutorialActionElement;

/// <summary>Lesson that shows how to put a new skill or item on the skill bar.</summary>
public sealed class SkillShortcutTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.SkillShortcut, element => new SkillShortcutTutorialTask(element));

    protected override IEnumerator Teach() => LeadToMenu(MainMenuExec.UIManagerKind.SKILL);
}
