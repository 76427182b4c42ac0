/*
 * Decides which materials the upgrade window offers, whether one may be moved over, and how many
 * pieces go at once. CheckMaterialWarning refuses or warns, CheckMoveCountToMaterial cuts the
 * count down, and OnChangeMaterial adds the moved pieces to the totals. The running totals
 * costAmount and expAmount are the basis of these limits, so both must be kept up to date with
 * each change.
 */
using System.Collections;
using Equip;
using static DialogBase;
using static InventoryListResponsePacket;
using static StringTable.TableData;

namespace GELM;

// What the item can be fed with, and how much of it makes sense.
public sealed partial class EquipUpgradeWindowController
{
    protected override InventoryType[] UsingInventoryTypes() => dataController.MaterialInventoryTypes;

    /// <summary>
    /// Leaves out the item being upgraded and items on the shortcut bar, and shows only what is
    /// left of a pile: with 10 in the bag and 4 moved over, 6 remain. Piles that have been moved
    /// completely disappear.
    /// </summary>
    protected override List<Bag> GetMaterialList(InventoryType type) =>
    [
        .. dataController.GetMaterialItemList(type).Where(item => item.itemUniqueNo != upgradeTarget.itemUniqueNo && !IsOnBar(item))
            .Select(item => item with { itemCount = item.itemCount - rightList.GetItem(item.itemUniqueNo, isLeaderOnly: false).itemCount })
            .Where(item => item.itemCount > 0),
    ];

    protected override bool CheckIgnoreMaterial(Bag item) => item.itemCount > 0;

    protected override void OnUpdateCell(ItemCellDispData disp, Bag item) => disp.upgradeAmount = WorthOf(item);

    protected override void SortAndFiltering(SortFilterUtil.SortKind kind, bool isUpdateScrollValue)
    {
        selectingSide.sortKind = kind;
        selectingItemList.Sort(kind, targetElement, equipChecker);
        selectingSide.Filter(isUpdateScrollValue);
    }

    protected override IEnumerator CheckMaterialWarning(Action<bool> result, Bag item, int count)
    {
        // On a refusal, result is not called at all; the caller hears only of an accepted material
        // or of the answer to the warning.
        if (WhyNot(item) is { } refusal)
        {
            yield return Tell(refusal);
            yield break;
        }
        if (EquipUpgradeUtil.GetConfirmMessageOfValuableItem(item) is not { Length: > 0 } warning)
        {
            result(true);
            yield break;
        }
        yield return YesNoDialog.Create(result, StringTable.GetStringTable(WarehouseDepositUI14), warning, BackgroundType.Tint);
    }

    /// <summary>As many as are there, can be paid and are needed; the last one may be too much.</summary>
    protected override int CheckMoveCountToMaterial(Bag item, int count)
    {
        var (worth, price) = (WorthOf(item), item.itemElement!.upgExp);
        // The packet limit rounds down, the need rounds up. With worth 30 and 100 gathered, a
        // packet limit of 150 allows 50 / 30 = 1 piece, while a need of 180 allows (80 + 29) / 30
        // = 3, the last of which overshoots by 10.
        var most = Math.Min(count, Math.Min((maxExpPerPacket - expAmount) / worth, (maxUpgradeAmount - expAmount + worth - 1) / worth));
        // Lowers the count until the cost of the whole selection, not just of these pieces, can be
        // paid. It may reach 0.
        while (most > 0 && EquipUpgradeUtil.GetUpgradeCost(costAmount + price * most, GlobalResources.instance) > money)
            most--;
        return (int)most;
    }

    protected override void OnChangeMaterial(Bag item, int count)
    {
        // The cast makes the product 64-bit. Cost counts the basic upgExp, while expAmount counts
        // what the piece gives this target, so the two totals can differ.
        costAmount += (long)item.itemElement!.upgExp * count;
        expAmount += WorthOf(item) * count;
        ShowCost();
    }

    /// <summary>
    /// Tests a single piece and returns the first reason that applies: target full, packet limit,
    /// money, then space. A full right list still takes a stackable item if a pile of the same
    /// itemNo is already there.
    /// </summary>
    StringTable.TableData? WhyNot(Bag item)
    {
        var right = currentContent!.right;
        return expAmount >= maxUpgradeAmount ? EquipUogradeSelectUI10
            : WorthOf(item) + expAmount > maxExpPerPacket ? EquipUogradeItemSelectUI31
            : EquipUpgradeUtil.GetUpgradeCost(costAmount + item.itemElement!.upgExp, GlobalResources.instance) > money ? EquipUogradeItemSelectUI34
            : rightList.frameCount >= right.maxFrameCount && (item.itemElement.maxStack < 2 || rightList.GetItems(item.itemNo).Count == 0) ? WarehouseDepositUI20
            : null;
    }

    long WorthOf(Bag item) => EquipUpgradeUtil.CalculateUpgradeExp(item, targetElement);

    /// <summary>
    /// Only items of kind USE are looked up. Without a shortcut manager or bar, the pattern gives
    /// false and the item stays available.
    /// </summary>
    static bool IsOnBar(Bag item) => item.itemElement!.itemKind == ItemElement.NewItemKind.USE && ShortCutManager.m_inst?.normalShortcut?.IsRegistered(item.itemUniqueNo) is true;

    static OkDialog Tell(StringTable.TableData text) => OkDialog.Create(null, "", StringTable.GetStringTable(text), BackgroundType.TintButton);
}
