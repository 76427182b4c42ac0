using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static TutorialActionElement;

/// <summary>Feeds something that the player wears.</summary>
public sealed class EquipUpgradeTutorialTask(TutorialActionElement element) : EquipUpgradeTutorialTaskBase(element, EquipUpgradeCommand.Upgrade)
{
    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.EquipUpgrade, element => new EquipUpgradeTutorialTask(element));

    protected override IEnumerator Teach()
    {
        if (action.isMenuFlow)
            yield return LeadToMenu(ShortcutMenuPanel.Category.Bag);
    }
}
