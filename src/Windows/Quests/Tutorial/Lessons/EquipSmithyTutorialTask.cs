using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static TutorialActionElement;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>
/// Lesson that shows how to evolve, awaken or refine equipment, or to bring it past its limit. It leads through the equipment screen.
/// </summary>
public sealed class EquipSmithyTutorialTask(TutorialActionElement element, EquipUpgradeCommand upgradeType) : EquipUpgradeTutorialTaskBase(element, upgradeType)
{
    /// <summary>Seconds between two requests for the saved sets, while the lesson on awakening waits.</summary>
    const double SecondsBetweenLooks = 300;

    /// <summary>Worn items and saved sets; null until they are known.</summary>
    static ConsumableEquipChecker? _inUse;

    static double _nextLook;

    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.CharacterLeft.Add(() => (_inUse, _nextLook) = (null, 0));
        Add(ActionType.EquipEvolution, EquipUpgradeCommand.Evolution, weapon => RecipeUtil.CheckActiveRecipeAll(weapon.itemNo).Count > 0);
        Add(ActionType.EquipArousal, EquipUpgradeCommand.Arousal, weapon => SmithyFlows.GetArousalRefusal(weapon) is null && HasMaterials(weapon));
        Add(ActionType.EquipRefine, EquipUpgradeCommand.ItemRefine, weapon => SmithyFlows.GetRefineRefusal(weapon) is null);
        Add(ActionType.EquipLimitOver, EquipUpgradeCommand.LimitOver, weapon => SmithyFlows.GetLimitOverRefusal(weapon) is null);

        // Most of this work is possible only after other work, so the lesson waits until the player's weapon is ready for it.
        static void Add(ActionType kind, EquipUpgradeCommand command, Predicate<Bag> isReady) => TutorialFlowManager.AddLesson(kind,
            element => new EquipSmithyTutorialTask(element, command), hasWork: () => ShortCutManager.m_inst?.heldWeapon is { } weapon && isReady(weapon));
    }

    // Counts only what is in the bag, because the contents of the storage are not known without a request.
    static bool HasMaterials(Bag weapon)
    {
        if (!CanAwaken(_ => false))
            return false;
        if (Clock.Now >= _nextLook)
        {
            _nextLook = Clock.Now + SecondsBetweenLooks;
            GameSystem.inst.tutorialFlowManager.StartTask(FindItemsInUse());
        }
        return _inUse is { } known && CanAwaken(item => known.CheckConsumable(item.itemUniqueNo));

        bool CanAwaken(Predicate<Bag> isInUse) => PlayerController.inst is { playerStatus.money: var money }
            && new ArousalPlan(weapon, ShortCutManager.m_inst!.bag, money, isInUse, SceneManager.serverTimeManager.EmulationTime).Stages.Count > 0;
    }

    static IEnumerator FindItemsInUse()
    {
        var checker = new ConsumableEquipChecker();
        yield return checker.Initialize();
        _inUse = checker.EquipList is null ? null : checker;
    }

    protected override IEnumerator Teach() => action.isMenuFlow ? LeadToMenu(MainMenuExec.UIManagerKind.EQUIP) : StayWithTheSmith();
}
