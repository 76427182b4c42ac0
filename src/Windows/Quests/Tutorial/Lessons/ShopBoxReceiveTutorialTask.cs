using System.Collections;
using System.Runtime.CompilerServices;
using static TutorialActionElement;

/// <summary>Takes what came from the shop out of the parcels.</summary>
public sealed class ShopBoxReceiveTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    public enum Step { OpenMenu = 1, SelectReceive, ReceiveAll }

    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.ShopBoxReceive, element => new ShopBoxReceiveTutorialTask(element));

    protected override IEnumerator Teach()
    {
        SetStep(Step.OpenMenu);
        yield return LeadToMenu(ShortcutMenuPanel.Category.ShopBox);
    }
}
