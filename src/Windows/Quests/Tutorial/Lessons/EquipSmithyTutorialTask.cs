using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static TutorialActionElement;

/// <summary>Lets it grow up, awakens it, refines it or brings it past its limit. The equipment screen shows the way.</summary>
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
