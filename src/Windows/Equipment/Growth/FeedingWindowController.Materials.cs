using System.Collections;
using Equip;
using static DialogBase;
using static InventoryListResponsePacket;
using static StringTable.TableData;

namespace GELM;

// Materials for the item, and how many of them can be used.
public abstract partial class FeedingWindowController
{
    /// <summary>Materials that lie in one of the player's storages.</summary>
    protected abstract List<Bag> GetMaterials(InventoryType type);

    /// <summary>Experience that one piece of a material gives.</summary>
    protected abstract long WorthOf(Bag item);

    /// <summary>Text for an item that needs no more materials.</summary>
    protected virtual StringTable.TableData fullText => EquipUogradeSelectUI10;

    /// <summary>Reason why the player cannot pay for even one more piece; null if they can.</summary>
    protected virtual StringTable.TableData? WhyTooDear(Bag item) => null;

    /// <summary>Number of pieces, out of <paramref name="count"/>, that the player can pay for.</summary>
    protected virtual long Affordable(Bag item, long count) => count;

    protected override InventoryType[] UsingInventoryTypes() => dataController.MaterialInventoryTypes;

    protected override List<Bag> GetMaterialList(InventoryType type) =>
    [
        .. GetMaterials(type).Where(item => item.itemUniqueNo != upgradeTarget.itemUniqueNo && !IsOnBar(item))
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
        if (WhyNot(item) is { } refusal)
        {
            yield return TutorialTaskAbstract.SetFocus(lesson, OkDialog.Tell(WarehouseDepositUI18, refusal), null);
            lesson?.LeadOut();
            Guide();
            yield break;
        }
        if (EquipUpgradeUtil.GetConfirmMessageOfValuableItem(item) is not { Length: > 0 } warning)
        {
            result(true);
            yield break;
        }
        yield return Lead(YesNoDialog.Create(result, StringTable.GetStringTable(WarehouseDepositUI14), warning, BackgroundType.Tint));
    }

    /// <summary>
    /// Limits the number of pieces to those that the player can pay for and the item needs. The last piece may give more than is needed.
    /// </summary>
    protected override int CheckMoveCountToMaterial(Bag item, int count)
    {
        var worth = WorthOf(item);
        return (int)Affordable(item, Math.Min(count, Math.Min((maxExpPerPacket - expAmount) / worth, (maxUpgradeAmount - expAmount + worth - 1) / worth)));
    }

    protected override void OnChangeMaterial(Bag item, int count)
    {
        expAmount += WorthOf(item) * count;
        ShowCost();
    }

    StringTable.TableData? WhyNot(Bag item) => expAmount >= maxUpgradeAmount ? fullText
        : WorthOf(item) + expAmount > maxExpPerPacket ? EquipUogradeItemSelectUI31
        : WhyTooDear(item)
        ?? (rightList.frameCount >= mostPiles && (item.itemElement!.maxStack < 2 || rightList.GetItems(item.itemNo).Count == 0) ? WarehouseDepositUI20 : null);

    static bool IsOnBar(Bag item) =>
        item.itemElement!.itemKind == ItemElement.NewItemKind.USE
        && ShortCutManager.m_inst?.normalShortcut?.IsRegistered(item.itemUniqueNo) is true;
}
