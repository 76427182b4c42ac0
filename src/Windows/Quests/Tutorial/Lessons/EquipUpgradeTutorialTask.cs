using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static TutorialActionElement;

/// <summary>Lesson that shows how to upgrade worn equipment.</summary>
public sealed class EquipUpgradeTutorialTask(TutorialActionElement element) : EquipUpgradeTutorialTaskBase(element, EquipUpgradeCommand.Upgrade)
{
    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.EquipUpgrade, element => new EquipUpgradeTutorialTask(element));

    protected override IEnumerator Teach() => action.isMenuFlow ? LeadToMenu(ShortcutMenuPanel.Category.Bag) : StayWithTheSmith();
}
