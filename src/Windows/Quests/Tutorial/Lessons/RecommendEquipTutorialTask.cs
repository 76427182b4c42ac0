using System.Collections;
using System.Runtime.CompilerServices;
using static TutorialActionElement;

/// <summary>Shows the button that puts on the best that the bag holds.</summary>
public sealed class RecommendEquipTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.RecommendEquip, element => new RecommendEquipTutorialTask(element));

    protected override IEnumerator Teach() => LeadToMenu(MainMenuExec.UIManagerKind.EQUIP);
}
