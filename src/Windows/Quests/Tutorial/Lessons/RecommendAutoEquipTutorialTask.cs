using System.Collections;
using System.Runtime.CompilerServices;
using static TutorialActionElement;

/// <summary>Lesson in which the equipment screen puts on the player's best items automatically.</summary>
public sealed class RecommendAutoEquipTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.RecommendAutoEquip, element => new RecommendAutoEquipTutorialTask(element));

    protected override IEnumerator Teach() => LeadToMenu(MainMenuExec.UIManagerKind.EQUIP);
}
