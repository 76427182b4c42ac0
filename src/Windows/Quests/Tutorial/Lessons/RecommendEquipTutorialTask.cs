using System.Collections;
using System.Runtime.CompilerServices;
using static TutorialActionElement;

/// <summary>Lesson that shows the button for putting on the best items of the bag.</summary>
public sealed class RecommendEquipTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.RecommendEquip, element => new RecommendEquipTutorialTask(element));

    protected override IEnumerator Teach() => LeadToMenu(MainMenuExec.UIManagerKind.EQUIP);
}
