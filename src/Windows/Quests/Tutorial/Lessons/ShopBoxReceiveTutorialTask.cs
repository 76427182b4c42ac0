using System.Collections;
using System.Runtime.CompilerServices;
using static TutorialActionElement;

/// <summary>Lesson that shows how to take bought items out of the parcels in which they arrive.</summary>
public sealed class ShopBoxReceiveTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    public enum Step { OpenMenu = 1, SelectReceive, ReceiveAll }

    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.ShopBoxReceive, element => new ShopBoxReceiveTutorialTask(element),
        // Rooms, such as arenas, hide the button to which the lesson leads.
        hasWork: () => !UIManager.pvpPanelActive);

    protected override IEnumerator Teach()
    {
        SetStep(Step.OpenMenu);
        yield return LeadToMenu(ShortcutMenuPanel.Category.ShopBox);
    }
}
