using System.Collections;
using System.Runtime.CompilerServices;
using static TutorialActionElement;

/// <summary>Lesson that shows how to receive the rewards of achievements.</summary>
public sealed class AchieveAutoReceiveTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.AchieveAutoReceive, element => new AchieveAutoReceiveTutorialTask(element),
        hasWork: () => Array.Exists(GameSystem.inst.achieveData.GainWaitAchievementInfos(), deed => !deed.element.rewardNeedCost));

    protected override IEnumerator Teach() => LeadToMenu(MainMenuExec.UIManagerKind.ACHIEVE);
}
