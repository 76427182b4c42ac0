using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static TutorialActionElement;

/// <summary>
/// Lesson that shows how to evolve, awaken or refine equipment, or to bring it past its limit. It leads through the equipment screen.
/// </summary>
public sealed class EquipSmithyTutorialTask(TutorialActionElement element, EquipUpgradeCommand upgradeType) : EquipUpgradeTutorialTaskBase(element, upgradeType)
{
    [ModuleInitializer]
    internal static void Register()
    {
        Add(ActionType.EquipEvolution, EquipUpgradeCommand.Evolution);
        Add(ActionType.EquipArousal, EquipUpgradeCommand.Arousal);
        Add(ActionType.EquipRefine, EquipUpgradeCommand.ItemRefine);
        Add(ActionType.EquipLimitOver, EquipUpgradeCommand.LimitOver);

        static void Add(ActionType kind, EquipUpgradeCommand command) => TutorialFlowManager.AddLesson(kind, element => new EquipSmithyTutorialTask(element, command));
    }

    protected override IEnumerator Teach() => action.isMenuFlow ? LeadToMenu(MainMenuExec.UIManagerKind.EQUIP) : StayWithTheSmith();
}
