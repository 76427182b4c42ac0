using System.Collections;
using SortKind = SortFilterUtil.SortKind;
using static InventoryListResponsePacket;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// A window in which the player feeds one item with others: what there is stands on the left, what he has picked on the right,
/// and above them the item as it will be. Where the materials lie, what they are worth and what becomes of them is up to
/// the windows that derive from it.
/// </summary>
public abstract class ItemUpgradeContentController : ItemTradeListController
{
    SortKind[] sortTypes = [];
    InventoryType[] inventoryTypes = [];
    int currentInventoryType;

    /// <summary>All that the shown place offers.</summary>
    List<Bag> materialAllItems = [];

    protected ItemUpgradeContentView? upgradeContentView;

    protected ExpBarController expBarController { get; } = new();

    protected override SortKind[] sortKinds => sortTypes;

    protected bool enableUpgradeButton
    {
        set => upgradeContentView!.UpgradeButton.Interactable = value;
    }

    protected virtual SortKind[] CreateSortType() => [SortKind.UpgExp, SortKind.CATEGORY, SortKind.ALPHABET_ASC];

    /// <summary>The places from which materials come, the one first that is shown first.</summary>
    protected abstract InventoryType[] UsingInventoryTypes();

    /// <summary>What a place has to offer beside what is picked already.</summary>
    protected abstract List<Bag> GetMaterialList(InventoryType type);

    /// <summary>Whether something may stand on the left.</summary>
    protected abstract bool CheckIgnoreMaterial(Bag item);

    /// <summary>Adds to what a cell shows.</summary>
    protected abstract void OnUpdateCell(ItemCellDispData disp, Bag item);

    /// <summary>Shows the item as it will be.</summary>
    /// <param name="initialize">Whether the bar stands there at once.</param>
    protected abstract void UpdateTargetItemView(bool initialize);

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        upgradeContentView = (ItemUpgradeContentView)contentView;
        sortTypes = CreateSortType();
        inventoryTypes = UsingInventoryTypes();
        foreach (var side in (ItemTradeListSide[])[contentView.left, contentView.right])
        {
            side.itemList.onLoadCell += OnUpdateCell;
            side.sortKind = sortTypes[0];
        }
        yield return base.StartContent(contentView);
        CreateInventoryTypeElement();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (upgradeContentView.Exists())
            expBarController.Update(upgradeContentView.expBarTransform);
    }

    /// <summary>Lists what lies in the place that is chosen.</summary>
    protected void CreateItemList() => ShowMaterials(currentInventoryType);

    protected void UpdateItemList(IEnumerable<Bag> bags)
    {
        SelectionLeft();
        leftList.ClearAllItem();
        foreach (var item in bags.Where(CheckIgnoreMaterial))
            leftList.AddItem(item);
        SortAndFiltering(true);
        leftList.scrollRect.NormalizedPosition = Vector2.One;
        UpdateBagInfo();
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        CreateMoveButton(item);
    }

    protected virtual Button CreateMoveButton(Bag item) => AddButton(StringTable.GetStringTable(QuestDetailUI10), item, chosen => MoveItem(chosen, countInputValue));

    void CreateInventoryTypeElement()
    {
        var menu = currentContent!.left.extraDropDown;
        menu.Object.Active = true;
        SetOptions(menu, BlacksmithUtil.InventoryTypesToStrings(inventoryTypes), ShowMaterials);
    }

    void ShowMaterials(int place)
    {
        currentInventoryType = place;
        materialAllItems = GetMaterialList(inventoryTypes[place]);
        UpdateItemList(materialAllItems);
    }

    // One thing after the other crosses over, since some ask first.

    bool isMoving;

    /// <summary>Looks at a move, and says yes if it may go on.</summary>
    protected abstract IEnumerator CheckMaterialWarning(Action<bool> result, Bag item, int count);

    /// <summary>How many of them are really picked.</summary>
    protected abstract int CheckMoveCountToMaterial(Bag item, int count);

    /// <summary>Called when more of an item are picked, or fewer.</summary>
    protected abstract void OnChangeMaterial(Bag item, int count);

    protected override void MoveItem(Bag item, int count)
    {
        if (!isMoving && item.itemCount > 0)
            base.MoveItem(item, count > 0 && count < item.itemCount ? count : item.itemCount);
    }

    protected override void OnMoveToRight(Bag item, int count) => StartTask(OnMoveToRightTask(item, count));

    protected virtual IEnumerator OnMoveToRightTask(Bag item, int count)
    {
        if (isMoving)
            yield break;
        isMoving = true;
        try
        {
            if (leftList.IsPseudoItem(item.itemUniqueNo))
                count = Math.Min(count, Math.Max(0, currentContent!.right.maxFrameCount - rightList.frameCount));
            var isAllowed = false;
            yield return CheckMaterialWarning(answer => isAllowed = answer, item, count);
            if (!isAllowed || (count = CheckMoveCountToMaterial(item, count)) < 1)
                yield break;
            base.OnMoveToRight(item, count);
            OnChangeMaterial(item, count);
            UpdateTargetItemView(false);
        }
        finally
        {
            isMoving = false;
        }
    }

    protected override void OnMoveToLeft(Bag item, int count)
    {
        if (isMoving)
            return;
        if (materialAllItems.Exists(material => material.itemUniqueNo == item.itemUniqueNo))
            base.OnMoveToLeft(item, count);
        else
        {
            // It returns to a place that is not shown.
            SelectionRight();
            SubItem(item, count, isUpdateDisplay: true);
            SortAndFiltering(true);
        }
        OnChangeMaterial(item, -count);
        UpdateTargetItemView(false);
    }
}
