using System.Collections;
using System.Runtime.CompilerServices;
using static TutorialActionElement;

/// <summary>Lets the equipment screen put the best on that the player has.</summary>
public sealed class RecommendAutoEquipTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.RecommendAutoEquip, element => new RecommendAutoEquipTutorialTask(element));

    protected override IEnumerator Teach() => LeadToMenu(MainMenuExec.UIManagerKind.EQUIP);
}
