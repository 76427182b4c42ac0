/*
 * Decides which equipment is offered for removing improvements. The base class searches an
 * inventory with the common conditions and leaves the rest to IsTarget, which the two subclasses
 * answer for ordinary equipment and for case items. The removal request is not sent here;
 * RefreshAfterSuccess is for the caller to run afterwards.
 */
using System.Collections;
using Equip;
using static ItemRemoveConvertElement;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.EquipExtractAttribute;

/// <summary>Finds equipment whose improvements can be removed.</summary>
public abstract class ExtractUpgradeDataController() : GrowthDataController(InventoryType.BAG, InventoryType.GARAGE)
{
    public override List<Bag> GetTargetItemList(InventoryType type) =>
        Search(type, item => item.itemElement!.isEquipItem && CommonUtil.CheckItemOwnerFix(item) && IsTarget(item));

    public IEnumerator RefreshAfterSuccess(Bag target) => Refresh(_ => { }, target);

    protected abstract bool IsTarget(Bag item);

    public static bool HasArousal(Bag item) => item.arousalCount != 0;
    /// <summary>
    /// Experience alone is enough: level 0 with some experience already counts as an improvement.
    /// </summary>
    public static bool HasLimitOver(Bag item) => item.limitOverData is { limitOverLevel: > 0 } or { limitOverExp: > 0 };
    public static bool HasRefine(Bag item) => item.refineData.refineLevel > 0;
}

/// <summary>Removes improvements from ordinary equipment, and turns them into items for the equipment cases.</summary>
public sealed class ExtractUpgradeOrbDataController : ExtractUpgradeDataController
{
    /// <summary>
    /// Each improvement is paired with its own case, so an arousal case item still qualifies
    /// through a refinement.
    /// </summary>
    protected override bool IsTarget(Bag item) => item.itemElement is { } element
        && (HasArousal(item) && !element.isArousalCase || HasLimitOver(item) && !element.isLimitoverCase || HasRefine(item) && !element.isRefineCase);
}

/// <summary>Removes improvements from items of the equipment cases, and turns them back into materials.</summary>
public sealed class ExtractUpgradeMaterialDataController : ExtractUpgradeDataController
{
    /// <summary>
    /// Leaves out locked items and items in use. A case item counts only for the improvement of its
    /// own case.
    /// </summary>
    protected override bool IsTarget(Bag item) => item is { locked: false, itemElement: { } element } && !EquipChecker.CheckConsumable(item.itemUniqueNo)
        && (element.isArousalCase && HasArousal(item) && IsWorth(item, ConvertType.Arousal, item.arousalCount)
            || element.isLimitoverCase && HasLimitOver(item)
            && IsWorth(item, ConvertType.LimitOver, EquipLimitOverUtil.GetBegunLevel(item, SceneManager.serverTimeManager.EmulationTime))
            || element.isRefineCase && HasRefine(item) && IsWorth(item, ConvertType.Refine, item.refineData.refineLevel));

    /// <summary>
    /// The conversion table must have an entry for exactly this type and level; an item with
    /// arousalCount 3 needs one for Arousal at 3.
    /// </summary>
    static bool IsWorth(Bag item, ConvertType type, int level) => item.tables.itemRemoveConvertData.Exists(type, level);
}
