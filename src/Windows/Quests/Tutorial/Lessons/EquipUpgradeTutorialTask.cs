using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static TutorialActionElement;

/// <summary>Feeds something that the player wears.</summary>
public sealed class EquipUpgradeTutorialTask(TutorialActionElement element) : EquipUpgradeTutorialTaskBase(element, EquipUpgradeCommand.Upgrade)
{
    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.EquipUpgrade, element => new EquipUpgradeTutorialTask(element));

    protected override IEnumerator Teach() => action.isMenuFlow ? LeadToMenu(ShortcutMenuPanel.Category.Bag) : StayWithTheSmith();
}
