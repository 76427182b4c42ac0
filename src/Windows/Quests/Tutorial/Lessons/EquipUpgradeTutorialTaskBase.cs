using Equip;
using static TutorialActionElement;

/// <summary>Makes something better that the player wears.</summary>
public abstract class EquipUpgradeTutorialTaskBase(TutorialActionElement element, EquipUpgradeCommand command) : TutorialTaskAbstract(element)
{
    public EquipUpgradeAction action => (EquipUpgradeAction)actionElement.action!;

    /// <summary>The way in which it becomes better.</summary>
    public EquipUpgradeCommand upgradeType => command;
}
