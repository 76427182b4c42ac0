using System.Collections;
using SortKind = SortFilterUtil.SortKind;
using static InventoryListResponsePacket;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// Window in which the player upgrades one item by using up others. Available materials are on the left, picked ones on the right, and
/// above them the item with its future values. Derived windows decide which storages the materials come from, and how much they give.
/// </summary>
public abstract partial class ItemUpgradeContentController : ItemTradeListController
{
    SortKind[] sortTypes = [];
    InventoryType[] inventoryTypes = [];
    int currentInventoryType;

    /// <summary>All materials in the storage that is shown.</summary>
    List<Bag> materialAllItems = [];

    protected ItemUpgradeContentView? upgradeContentView;

    protected ExpBarController expBarController { get; } = new();

    protected override SortKind[] sortKinds => sortTypes;

    protected bool enableUpgradeButton
    {
        set => upgradeContentView!.UpgradeButton.Interactable = value;
    }

    protected virtual SortKind[] CreateSortType() => [SortKind.UpgExp, SortKind.CATEGORY, SortKind.ALPHABET_ASC];

    /// <summary>Storages that hold materials. The first one is shown first.</summary>
    protected abstract InventoryType[] UsingInventoryTypes();

    /// <summary>Materials in a storage, without the pieces that are picked already.</summary>
    protected abstract List<Bag> GetMaterialList(InventoryType type);

    /// <summary>Whether an item is shown in the left list.</summary>
    protected abstract bool CheckIgnoreMaterial(Bag item);

    /// <summary>Adds further content to the cell of an item.</summary>
    protected abstract void OnUpdateCell(ItemCellDispData disp, Bag item);

    /// <summary>Shows the item with its future values.</summary>
    /// <param name="initialize">Whether the experience bar is set at once, without an animation.</param>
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

    /// <summary>Lists the materials of the chosen storage.</summary>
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
