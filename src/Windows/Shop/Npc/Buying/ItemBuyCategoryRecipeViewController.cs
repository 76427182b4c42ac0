using static ItemBuyData;
using static ItemElement;
using static StringTable.TableData;

/// <summary>Lets the player look through the goods of a shop, one kind after another.</summary>
public sealed partial class ItemBuyCategoryRecipeViewController : ItemBuyListViewController<ItemElement>
{
    const float OtherCategory = 0.5f;

    readonly List<ItemBuyCategoryIcon> categoryIconList = [];
    ItemBuyCategoryRecipeView view = null!;
    ItemBuyData data = null!;

    public Action? onCategoryIcon { get; set; }
    public Action<ItemElement>? onRecipeCell { get; set; }

    protected override SmartScrollController list => view.recipeScrollController;

    public void SetData(ItemBuyData data)
    {
        this.data = data;
        ShowItems([]);
        foreach (var icon in categoryIconList)
            icon.Object.Active = false;
        foreach (var (kinds, items) in data.contentDictionary)
            AddCategory(kinds, items);
        if (data.contentDictionary.Count > 0)
            categoryIconList[0].toggle.IsOn = true;
    }

    public void OnCategoryIcon(Kinds kinds, List<ItemElement> itemElementList)
    {
        view.categoryNameText.Value = GetCategoryName(kinds);
        ShowItems(itemElementList);
        list.SetPosition(0);
        onCategoryIcon?.Invoke();
    }

    public bool SelectHeadRecipeCell() => SelectCell(0);

    public bool SelectCurrentRecipeCell() => SelectCell(selectCellIndex);

    /// <summary>To be called when the bag has changed.</summary>
    public void UpdateOwnedCounts() => UpdateCells();

    protected override ItemCellDispData CellDataOf(ItemElement item)
    {
        var cell = data.CellOf(item);
        if (data.OwnedCount(item) is > 0 and var count)
            cell.AddValue(StringTable.GetStringTable(ShopBuyCountInputUI1, count));
        return cell;
    }

    protected override void OnSelect(ItemElement item) => onRecipeCell?.Invoke(item);

    protected override void OnCreate()
    {
        view = Get<ItemBuyCategoryRecipeView>()!;
        base.OnCreate();
    }

    void AddCategory(Kinds kinds, List<ItemElement> items)
    {
        var icon = categoryIconList.Find(icon => !icon.Object.Active);
        if (icon is null)
            categoryIconList.Add(icon = UIUtil.CreateUI<ItemBuyCategoryIcon>(ItemBuyCategoryIcon.path, view.categoryIconScrollView.Content!.Object));
        icon.Object.Active = true;
        icon.itemIcon.SetItemInfo(items[0]);
        icon.toggle.OnValueChanged.Clear();
        icon.toggle.Group = view.categoryIconToggleGroup;
        icon.toggle.SetSilently(false);
        icon.toggle.OnValueChanged.Add(isOn => OnToggle(isOn));
        OnToggle(false);

        void OnToggle(bool isOn)
        {
            icon.GroupState.Alpha = isOn ? 1 : OtherCategory;
            if (isOn)
                OnCategoryIcon(kinds, items);
        }
    }
}
