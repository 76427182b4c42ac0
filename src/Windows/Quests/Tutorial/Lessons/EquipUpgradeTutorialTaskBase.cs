using System.Collections;
using Equip;
using static TutorialActionElement;

/// <summary>Makes something better that the player wears.</summary>
public abstract class EquipUpgradeTutorialTaskBase(TutorialActionElement element, EquipUpgradeCommand command) : TutorialTaskAbstract(element)
{
    public EquipUpgradeAction action => (EquipUpgradeAction)actionElement.action!;

    /// <summary>The way in which it becomes better.</summary>
    public EquipUpgradeCommand upgradeType => command;

    /// <summary>The menu of a smith shows the way. A player who comes back from him has seen what there is.</summary>
    protected IEnumerator StayWithTheSmith()
    {
        yield return new Until(() => Manager.HasThePlayer);
        SetStep(BaseStep.EndTutorial);
    }
}
