using System.Collections;
using Equip;
using GELM.IntegrateEquip;
using static TutorialActionElement;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Makes something better that the player wears.</summary>
public abstract class EquipUpgradeTutorialTaskBase(TutorialActionElement element, EquipUpgradeCommand command) : TutorialTaskAbstract(element)
{
    public EquipUpgradeAction action => (EquipUpgradeAction)actionElement.action!;

    /// <summary>The lesson that runs, if it is about this way to make something better.</summary>
    public static EquipUpgradeTutorialTaskBase? About(EquipUpgradeCommand command) =>
        Running<EquipUpgradeTutorialTaskBase>() is { } lesson && lesson.upgradeType == command ? lesson : null;

    /// <summary>The way in which it becomes better.</summary>
    public EquipUpgradeCommand upgradeType => command;

    /// <summary>The best that the player has for its place, even if he has not put it on yet. Whatever an old thing is fed would be lost soon.</summary>
    public long FindBest(List<Bag> items)
    {
        var part = Array.Find(META.equipPartsMetas, meta => meta.serverEquipPart == action.equipPartId);
        return META.SearchRecommendEquip(items, part.equipGroup).GetValueOrDefault(part.equipPart);
    }

    /// <summary>The menu of a smith shows the way. A player who comes back from him has seen what there is.</summary>
    protected IEnumerator StayWithTheSmith()
    {
        yield return new Until(() => Manager.HasThePlayer);
        SetStep(BaseStep.EndTutorial);
    }
}
