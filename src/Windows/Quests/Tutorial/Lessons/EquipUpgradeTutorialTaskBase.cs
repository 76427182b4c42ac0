using System.Collections;
using Equip;
using GELM.IntegrateEquip;
using static TutorialActionElement;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Base class of lessons that show how to improve worn equipment.</summary>
public abstract class EquipUpgradeTutorialTaskBase(TutorialActionElement element, EquipUpgradeCommand command) : TutorialTaskAbstract(element)
{
    public EquipUpgradeAction action => (EquipUpgradeAction)actionElement.action!;

    /// <summary>The running lesson, if it is about the given improvement; otherwise null.</summary>
    public static EquipUpgradeTutorialTaskBase? About(EquipUpgradeCommand command) =>
        Running<EquipUpgradeTutorialTaskBase>() is { } lesson && lesson.upgradeType == command ? lesson : null;

    /// <summary>Marks all lessons about an improvement as learned, because the player has already done it.</summary>
    public static void MarkLearned(EquipUpgradeCommand command)
    {
        if (KindOf(command) is { } kind)
            Manager.MarkLearned(kind);
    }

    static ActionType? KindOf(EquipUpgradeCommand command) => command switch
    {
        EquipUpgradeCommand.Upgrade => ActionType.EquipUpgrade,
        EquipUpgradeCommand.Evolution => ActionType.EquipEvolution,
        EquipUpgradeCommand.Arousal => ActionType.EquipArousal,
        EquipUpgradeCommand.ItemRefine => ActionType.EquipRefine,
        EquipUpgradeCommand.LimitOver => ActionType.EquipLimitOver,
        _ => null,
    };

    /// <summary>Improvement, such as refining, that the lesson shows.</summary>
    public EquipUpgradeCommand upgradeType => command;

    /// <summary>
    /// Finds the player's best item for the equipment slot of the lesson, even if it is not worn yet, because materials for an older item
    /// would soon be wasted.
    /// </summary>
    public long FindBest(List<Bag> items)
    {
        var part = Array.Find(META.equipPartsMetas, meta => meta.serverEquipPart == action.equipPartId);
        return META.SearchRecommendEquip(items, part.equipGroup).GetValueOrDefault(part.equipPart);
    }

    /// <summary>Waits while the smith's menu continues the lesson. It counts as learned when the player returns from there.</summary>
    protected IEnumerator StayWithTheSmith()
    {
        yield return new Until(() => Manager.HasThePlayer);
        SetStep(BaseStep.EndTutorial);
    }
}
