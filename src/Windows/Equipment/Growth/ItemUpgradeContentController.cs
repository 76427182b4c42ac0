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
public abstract partial class ItemUpgradeContentController : ItemTradeListController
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

    protected virtual Button CreateMoveButton(Bag item) => AddButton(moveText, item, chosen => MoveItem(chosen, countInputValue));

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
}
