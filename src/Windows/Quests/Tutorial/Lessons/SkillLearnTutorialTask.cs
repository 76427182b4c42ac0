using System.Collections;
using System.Runtime.CompilerServices;
using static TutorialActionElement;

/// <summary>Lesson that shows how to learn a skill of the player's job.</summary>
public sealed class SkillLearnTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.SkillLearn, element => new SkillLearnTutorialTask(element),
        hasWork: () => PlayerController.inst is { playerStatus: var status } own && NextStep.CanPayForSkill(own.jobNo, status.level, status.jobExperience));

    protected override IEnumerator Teach() => LeadToMenu(MainMenuExec.UIManagerKind.SKILL);
}
